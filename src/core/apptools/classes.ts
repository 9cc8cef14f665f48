type Class = abstract new (...args: never[]) => unknown

const functionParameters = /^function\s+[\w$]+\s*\(([\w$\s,]*)\)/
const constructorParameters = /\bconstructor\s*\(([\w$\s,]*)\)/

/** The declared name of a function or class and the names of its parameters. Only plain names can be read. */
export function getFunctionSignature(f: unknown): { name: string; parameters: string[] } {
  const { name } = f as { name?: string }
  const source = String(f)
  const isClass = /^class\b/.test(source)
  const list = (isClass ? constructorParameters : functionParameters).exec(source)?.[1]
  if (!name || (list === undefined && !isClass)) {
    throw new Error(`The declaration of ${name || 'a function'} can't be read.`)
  }
  const parameters = (list ?? '').split(',').map((parameter) => parameter.trim())
  return { name, parameters: parameters.filter(Boolean) }
}

/** The declared name of a class, or of the class that made an object. */
export function getClassName(obj: unknown): string | undefined {
  if (!obj) return undefined
  return getFunctionSignature(typeof obj === 'function' ? obj : (obj as object).constructor).name
}

/**
 * Files classes under their declared names. A class without one is an error.
 *
 * @param extrasCallback may add to the table
 */
export function collateModules<T extends Class>(
  moduleList: readonly T[],
  extrasCallback?: (table: Record<string, T>) => void,
): Record<string, T> {
  const table = Object.fromEntries(moduleList.map((member) => [getFunctionSignature(member).name, member]))
  extrasCallback?.(table)
  return table
}
