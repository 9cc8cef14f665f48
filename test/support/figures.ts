/** A figure as the app writes it. */
export const write = (value = 0, digits = 0): string => value.toLocaleString('en-US', { maximumFractionDigits: digits })
