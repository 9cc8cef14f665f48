/** Items in a grid that is about as wide as high: how many stand in each row. */
export function calcLayout(count: number): number[] {
  const columns = Math.ceil(Math.sqrt(count))
  return columns ? splitValue(count, columns, Math.ceil(count / columns)) : []
}

/**
 * Spreads a count over rows of two lengths in turn. What is left over lengthens the shorter rows, the outer ones first.
 *
 * @param _columns follow from the other two
 */
export function splitValue(count: number, _columns: number, rows: number): number[] {
  const even = Math.round(count / rows)
  const oddRows = Math.floor(rows / 2)
  const rest = count - (rows - oddRows) * even
  const odd = oddRows && Math.floor(rest / oddRows)
  let leftover = oddRows && rest - oddRows * odd
  const lengths = Array.from({ length: rows }, (_, row) => (row % 2 ? odd : even))
  for (let step = 0; leftover > 0 && step < rows; step++) {
    const row = step % 2 ? (step - 1) / 2 : rows - 1 - step / 2
    if (lengths[row] !== Math.min(even, odd)) continue
    lengths[row]++
    leftover--
  }
  return lengths
}
