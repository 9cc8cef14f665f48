/** Where something stands in a larger room: at its start, in its middle or at its end. */
export type Alignment = 'min' | 'center' | 'max'

/** The offset of a size within the room. Whatever is no alignment counts as "min". */
export function calcAlignment(alignment: unknown, room: number, size: number): number {
  if (alignment === 'max') return room - size
  return alignment === 'center' ? room / 2 - size / 2 : 0
}
