/** Drawing pixels for one px of the page: composites are as sharp as the screen. */
export const compositeScaleFactor: number = window.devicePixelRatio || 1
