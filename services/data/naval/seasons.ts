/** Ranked seasons, the latest last. */
export const seasonIds = [6, 7]

/** The best rank is 1. */
export const ranks = Array.from({ length: 25 }, (_, index) => index + 1)
