import type { AppController } from '../appController.ts'
import type { PAPI } from '../common/PAPI.ts'
import type { DataRecord } from '../core/data.ts'
import type { RealmRecord } from '../core/realms.ts'
import type { ElementTable, LatePlugins, LayoutDefinition, LayoutTable } from '../core/tilex/layout_types.ts'
import type { PluginModule } from './plugin_registry.ts'

/** One entry of an applet's nation or type table. */
export interface ReferenceEntry extends DataRecord {
  id: string
  name_i18n: string
  /** Icon key, for the image resolver. */
  img?: string
}

export type LatePluginModules = { readonly [name in LatePlugins]?: () => Promise<PluginModule> }

/** What the controller hosts: the screens, plug-ins, login and data of one game. */
export interface Applet {
  /** Made anew by every start-up; null before the first. */
  papi: PAPI | null
  /** The record of the current realm. */
  realmConfig?: RealmRecord
  /** By nation id; empty until the start-up data is in. */
  nations: Record<string, ReferenceEntry>
  /** Context keys that hold for as long as the same player uses the app, whatever page a step back restores. */
  readonly lastingKeys: readonly string[]

  getLayoutDefs(): LayoutTable
  getElementDefs(): ElementTable
  getRenderers(): PluginModule[]
  getTouchHandlers(): PluginModule[]
  getResolvers(): PluginModule[]
  /** Plug-ins that load when a layout first asks for them. */
  getLatePlugins?(): LatePluginModules

  /** Checks the version, makes the web API client, loads the reference data, then calls back once. */
  appCheckVersionAndStartForData(callback?: () => void): void
  /** The game's path segment in web API addresses. */
  getPapiGame(): string
  /** The outer layout that fits the controller's state; ask for a copy before writing into it. */
  getOuterLayout(returnCopy?: boolean): LayoutDefinition | undefined
  /**
   * Where to go when the app comes back from the background with that layout on show, if not to it: what it showed may
   * no longer be the player's to see.
   */
  getLayoutOnResume(layoutName: string): string | undefined
  getRealmConfig(): RealmRecord | undefined
  /** Vehicle or ship types by id. */
  getTypes(): Record<string, ReferenceEntry>
  /** Ends the web API client and whatever the applet listens to. */
  destroy(): void
}

/** The constructor sets the controller's `authHandler` and `imageResolver` and completes the configuration. */
export type AppletClass = new (controller: AppController) => Applet
