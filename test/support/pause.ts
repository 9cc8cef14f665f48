/** For what only time can bring, or can show not to come. */
export const pause = (ms: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms))

/** Between two taps on one place: the second half of a double tap counts for nothing on the next page. */
export const pauseBetweenTaps = (): Promise<void> => pause(500)

/** The same before what pays, costs gold or can't be undone. */
export const pauseBeforePaying = (): Promise<void> => pause(1200)
