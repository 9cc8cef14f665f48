import { app } from '../app.ts'

type Class = abstract new (...args: never[]) => unknown

/** The declared name of a function or class and the names of its parameters. Only plain names can be read. */
export function getFunctionSignature(f: unknown): { name: string; parameters: string[] } {
  const declaration = /^(?:function\s+[\w$]+|class\b[^{]*\{[\s\S]*?\bconstructor)\s*\(([\w$\s,]*)\)\s*\{|^class\b/.exec(
    String(f),
  )
  const { name } = f as { name?: string }
  if (!declaration || !name) throw new Error(`The declaration of ${name || 'a function'} can't be read.`)
  const parameters = (declaration[1] ?? '').split(',').map((parameter) => parameter.trim())
  return { name, parameters: parameters.filter(Boolean) }
}

/** The declared name of a class, or of the class that made an object. */
export function getClassName(obj: unknown): string | undefined {
  if (!obj) return undefined
  return getFunctionSignature(typeof obj === 'function' ? obj : (obj as object).constructor).name
}

/**
 * Files classes under their declared names, which are the names that screens know them by. A class without one is an
 * error: no screen would ever find it.
 */
export const collateModules = <T extends Class>(moduleList: readonly T[]): Record<string, T> =>
  Object.fromEntries(moduleList.map((member) => [getFunctionSignature(member).name, member]))

/** Prevents what the page would do and keeps the event from going further. */
export function stopEvent(evt?: Event | null): void {
  evt?.preventDefault()
  evt?.stopPropagation()
}

/** True when a tool for layouts hosts the modules instead of the app. */
export const tool_isTool = (): boolean => app.type === 'tool'

/** A record that tells when its members are set and read. */
export function createProxy(
  props: readonly string[] | Record<string, unknown>,
  onSet?: (name: string, value: unknown) => void,
  onGet?: (name: string, value: unknown) => void,
): Record<string, unknown> {
  const names = Array.isArray(props) ? (props as string[]) : Object.keys(props)
  const values: Record<string, unknown> = {}
  const record: Record<string, unknown> = {}
  for (const name of names) {
    Object.defineProperty(record, name, {
      enumerable: true,
      set(value: unknown) {
        onSet?.(name, value)
        values[name] = value
      },
      get() {
        onGet?.(name, values[name])
        return values[name]
      },
    })
  }
  return Array.isArray(props) ? record : Object.assign(record, props)
}
