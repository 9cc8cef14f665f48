/** Drawing pixels for one px of the page: composites are as sharp as the screen. */
export const compositeScaleFactor: number = window.devicePixelRatio || 1

/** The height of the smallest letters that can be read, drawing pixels. */
export const legibleHeight: number = 11 * compositeScaleFactor
