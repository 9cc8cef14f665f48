/** A record that tells when its members are set and read. */
export function createProxy(
  props: readonly string[] | Record<string, unknown>,
  onSet?: (name: string, value: unknown) => void,
  onGet?: (name: string, value: unknown) => void,
): Record<string, unknown> {
  const names = Array.isArray(props) ? (props as string[]) : Object.keys(props)
  // Values live outside the record; a Map has no inherited names that a read could find by
  // mistake.
  const values = new Map<string, unknown>()
  const record: Record<string, unknown> = {}
  for (const name of names) {
    Object.defineProperty(record, name, {
      enumerable: true,
      set(value: unknown) {
        // Told before the value is stored: a callback that throws prevents the write.
        onSet?.(name, value)
        values.set(name, value)
      },
      get() {
        const value = values.get(name)
        onGet?.(name, value)
        return value
      },
    })
  }
  // Assigning runs the setters, so `onSet` hears the starting values.
  return Array.isArray(props) ? record : Object.assign(record, props)
}
