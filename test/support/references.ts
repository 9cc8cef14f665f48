import { expect } from 'vitest'
import { knownPicture } from '../../assets/index.ts'
import * as commonDataResolvers from '../../src/common/common_data_resolvers.ts'
import * as commonRenderers from '../../src/common/common_renderers.ts'
import type { CompositeDefinition } from '../../src/common/composite/definitions.ts'
import * as infographic from '../../src/common/infographic.ts'
import * as shopPlugins from '../../src/common/shop_plugins.ts'
import type { Applet, AppletClass } from '../../src/controller/applet.ts'
import { PluginRegistry } from '../../src/controller/plugin_registry.ts'
import { app, type Controller } from '../../src/core/app.ts'
import { getObjectValue } from '../../src/core/apptools.ts'
import { type DataRecord, isRecord, readList, readRecord } from '../../src/core/data.ts'
import type { ImageResolver } from '../../src/core/image_resolver.ts'
import { LookupElement } from '../../src/core/layout_builder.ts'
import type { StringTable } from '../../src/core/locstr.ts'
import type { LayoutDefinition, LayoutElement } from '../../src/core/tilex/layout_types.ts'

/** What an applet is made of, beside what it says itself. */
interface Parts {
  applet: Applet
  composites: readonly CompositeDefinition[]
  strings: StringTable
  imageResolver: ImageResolver
  /** Source texts whose string keys and pictures count too. */
  sources: Record<string, string>
  /** By plug-in, finds the figures among its settings that no record of the services has. */
  missingFigures: Record<string, (settings: DataRecord) => readonly string[]>
}

/** The figures in a list of requests, which give each an address. */
export const figuresIn = (requests: unknown, outputs: string): string[] =>
  readList(requests).flatMap((request) => Object.values(readRecord(getObjectValue(request, outputs))).map(String))

/** An applet that has only its tables: no start, no controller. */
export const bareApplet = (AppletClass: AppletClass): Applet => Object.create(AppletClass.prototype)

type Kind =
  | 'layout'
  | 'template'
  | 'renderer'
  | 'touch handler'
  | 'resolver'
  | 'composite'
  | 'component'
  | 'string'
  | 'picture'
  | 'figure'

/** By the key under which a name stands, wherever that is. */
const kinds: readonly (readonly [key: RegExp, kind: Kind])[] = [
  [/^content$|^childTargets$|Layout$/, 'layout'],
  [/^renderer$|Renderer$/, 'renderer'],
  [/^touchHandler$|TouchHandler$/, 'touch handler'],
  [/^dataResolver$|^resolver$|^pipeline$/, 'resolver'],
  [/^compositeId$|^selectorId$/, 'composite'],
  [/^(img|images?|icons?|background|imgsrc|poster|arrowImage|enabled(Arrow)?Image|notificationImg)$/, 'picture'],
]

/** Where a picture may be. Which of the places counts is up to the plug-in that shows it. */
const picturePaths = (resolver: ImageResolver, name: string) => [
  resolver.iconResolve(name),
  resolver.intelligentResolver(name),
  resolver.bgResolve(name),
  resolver.logoResolveName(name),
]

/**
 * Expects every name in an applet's screens, templates and composites to lead somewhere.
 *
 * @param onPurpose what may lead nowhere, such as "layout newsScreen", by the reason
 */
export async function expectNoLooseEnds(parts: Parts, onPurpose: Record<string, string[]>): Promise<void> {
  const looseEnds = await findLooseEnds(parts)
  const expected = new Set(Object.values(onPurpose).flat())
  const unexpected = [...looseEnds].filter(([reference]) => !expected.has(reference))
  expect(Object.fromEntries(unexpected)).toEqual({})
  expect([...expected].filter((reference) => !looseEnds.has(reference))).toEqual([])
}

/** All references that lead nowhere, with the places that they stand in. */
async function findLooseEnds({ applet, ...parts }: Parts): Promise<Map<string, string[]>> {
  const layouts = applet.getLayoutDefs()
  const elements = applet.getElementDefs()
  const renderers = new PluginRegistry('renderers', ['_Renderer'])
  const touchHandlers = new PluginRegistry('touchHandlers', ['_TouchHandler', '_Handler'])
  const dataResolvers = new PluginRegistry('dataResolvers', ['_Resolver', 'Resolver'])
  const latePlugins = await Promise.all(Object.values(applet.getLatePlugins?.() ?? {}).map((load) => load()))
  renderers.load([commonRenderers, infographic, shopPlugins, ...latePlugins, ...applet.getRenderers()])
  touchHandlers.load([commonRenderers, shopPlugins, ...latePlugins, ...applet.getTouchHandlers()])
  dataResolvers.load([commonDataResolvers, shopPlugins, ...applet.getResolvers()])

  const looseEnds = new Map<string, string[]>()
  const composites = new Map(parts.composites.map((composite) => [composite.name, composite]))
  const exists: Record<Exclude<Kind, 'component' | 'template' | 'figure'>, (name: string) => boolean> = {
    layout: (name) => name in layouts || name === '@curr',
    renderer: (name) => renderers.classes.has(name),
    'touch handler': (name) => touchHandlers.classes.has(name),
    resolver: (name) => dataResolvers.classes.has(name),
    composite: (name) => composites.has(name),
    picture: (name) => picturePaths(parts.imageResolver, name).some((path) => path && knownPicture(path)),
    string: (key) => Object.values(parts.strings).every((texts) => key in texts),
  }

  function report(kind: Kind, name: string, place: string): void {
    const places = looseEnds.get(`${kind} ${name}`) ?? []
    looseEnds.set(`${kind} ${name}`, [...places, place])
  }

  function checkTexts(text: string, place: string): void {
    // What goes on with a value is only the beginning of a key.
    for (const [key] of text.matchAll(/::\w+\b(?!\$\{)/g)) if (!exists.string(key)) report('string', key, place)
  }

  function checkSource(source: string, place: string): void {
    checkTexts(source, place)
    for (const [, name = ''] of source.matchAll(/\b(?:icon|img): '(\w+)'/g)) walk(name, place, 'picture')
  }

  /** @param kind what the names in a list or a map stand for */
  function walk(value: unknown, place: string, kind?: keyof typeof exists): void {
    if (typeof value === 'string') {
      checkTexts(value, place)
      const isName = value && !/::|\$\{/.test(value)
      if (kind && isName && !exists[kind](value)) report(kind, value, place)
    } else if (Array.isArray(value)) {
      for (const item of value) walk(item, place, kind)
    } else if (isRecord(value)) {
      const { img, haslit, resolver, renderer } = value
      for (const name of parts.missingFigures[String(resolver ?? renderer)]?.(value) ?? [])
        report('figure', name, place)
      if (haslit && typeof img === 'string') walk(`${img}_lit1`, place, 'picture')
      for (const [key, member] of Object.entries(value)) {
        const named = kinds.find(([pattern]) => pattern.test(key))?.[1] as keyof typeof exists | undefined
        // A map from context values to layouts, but for what else chooses and fills a content.
        const isMap = kind === 'layout' && !/^(contextItem|copyDataToContent|listData|dataPropertyName)$/.test(key)
        if (key === 'tabs')
          walk(
            [member].flat().map((tab) => `::${String(tab).replace(/^::/, '')}`),
            place,
          )
        else if (key === 'toggleImage') walk(Object.values(member ?? {}), place, 'picture')
        else walk(member, place, named ?? (isMap ? kind : undefined))
      }
    }
  }

  /** Data for single components needs a component of that id in one of the element's composites. */
  function checkComponents(element: LayoutElement, place: string): void {
    const text = JSON.stringify(element)
    const names = [...text.matchAll(/"(?:compositeId|selectorId)":"(\w+)"/g)].map(([, name]) => name ?? '')
    const known = names.flatMap((name) => composites.get(name)?.tileDesign.components ?? [])
    if (!known.length) return
    const addressed = [...text.matchAll(/"(?:data\.)?components\.(\w+)/g)].map(([, id]) => id ?? '')
    const { components } = element.data ?? {}
    for (const id of new Set([...addressed, ...Object.keys(isRecord(components) ? components : {})])) {
      if (!known.some(({ design }) => design.id === id)) report('component', `${names.join('/')}.${id}`, place)
    }
  }

  function checkElement(element: LayoutElement, place: string): void {
    walk(element, place)
    checkComponents(element, place)
  }

  function checkLayout({ elements, ...definition }: LayoutDefinition, place: string): void {
    walk(definition, place)
    for (const entry of elements) {
      const element = LookupElement(entry)
      if (element) checkElement(element, place)
      else report('template', String(typeof entry === 'string' ? entry : entry.elementDef), place)
    }
  }

  const { controller } = app
  app.controller = {
    applet,
    elements,
    imageResolver: parts.imageResolver,
    GetDefaultImageSize: () => 'small',
  } as unknown as Controller
  for (const [name, group] of Object.entries(layouts)) {
    for (const [set, definition] of Object.entries(group)) if (definition) checkLayout(definition, `${name} ${set}`)
  }
  for (const [name, element] of Object.entries(elements)) checkElement(element, name)
  for (const { name, tileDesign } of parts.composites) walk(tileDesign.components, name)
  for (const [file, source] of Object.entries(parts.sources)) checkSource(source, file)
  app.controller = controller
  return looseEnds
}
