/** The exports of a module: plug-in classes, with whatever else it exports among them. */
export type PluginModule = Readonly<Record<string, unknown>>

type PluginClass<T> = new () => T

/**
 * Plug-in classes by the names that layouts use: the export name up to the role's ending. An export without the ending
 * belongs to another role and is passed over, so one module can hold plug-ins of every role.
 */
export class PluginRegistry<T> {
  readonly classes = new Map<string, unknown>()

  /**
   * @param word names the registry in log lines
   * @param endings tried in order
   * @param duplicateWarning logged with the name when a later class replaces an earlier one; none: replaced silently
   */
  constructor(
    private readonly word: string,
    private readonly endings: readonly string[],
    private readonly duplicateWarning?: string,
  ) {}

  load(modules: readonly PluginModule[]): void {
    this.classes.clear()
    for (const module of modules) {
      for (const [exportName, pluginClass] of Object.entries(module)) this.add(exportName, pluginClass)
    }
  }

  add(exportName: string, pluginClass: unknown): void {
    const ending = this.endings.find((ending) => exportName.includes(ending))
    if (!ending) return
    const name = exportName.slice(0, exportName.indexOf(ending))
    if (this.duplicateWarning && this.classes.has(name)) console.log(this.duplicateWarning + name)
    this.classes.set(name, pluginClass)
  }

  /** A new instance every time: no two tiles or resolver runs share one. */
  tryCreateClass(name: string): T | null {
    const pluginClass = this.classes.get(name)
    if (pluginClass) return new (pluginClass as PluginClass<T>)()
    console.log(`'${name}' ${this.classes.has(name) ? 'has no value' : 'does not exist'} in ${this.word}`)
    return null
  }
}
