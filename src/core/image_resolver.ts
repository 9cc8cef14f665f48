import { AppConfig } from '../config.ts'
import { app } from './app.ts'

/** Images that are packaged as SVG; all others are PNG. */
const svgImages = new Set(['svgtest'])

/** The lit variant of a picture: its name or its number. Nothing and 0 stand for the unlit one. */
export type LitState = string | number | null | undefined

const fileName = (name: string, suffix = '') =>
  `${name}${suffix}.${svgImages.has(name.split('/').at(-1) ?? '') ? 'svg' : 'png'}`

/** The ending of a lit variant: "_on" for the state "on", "_lit1" for the state 1. */
function litSuffix(hasLit?: boolean, litState?: LitState): string {
  if (!hasLit || !litState) return ''
  if (typeof litState === 'string') return `_${litState}`
  return litState > 0 ? `_lit${litState}` : ''
}

/** Names come from layouts and from outside: one like "constructor" is no entry. */
const find = (table: Record<string, string>, name: string) => (Object.hasOwn(table, name) ? table[name] : undefined)

const imageRoot = () => String(AppConfig['imageRoot'] ?? '')

/**
 * Finds the picture file for a short name: a currency, a nation, a page icon, "flags/english". Each applet derives its
 * resolver and fills the two tables.
 */
export class ImageResolver {
  /** Icon key to file name, without folder and extension. */
  iconMap: Record<string, string> = {}
  /** Nation to a picture under the image folder; `default` stands for all others. */
  flagMap: Record<string, string> = {}

  getBackgroundNationFlag(name: string): string | undefined {
    return find(this.flagMap, name) ?? this.flagMap['default']
  }

  getIconKey(name: string): string | undefined {
    return find(this.iconMap, name)
  }

  iconResolve(key?: string | null, hasLit?: boolean, litState?: LitState): string | null {
    return key ? iconResolveName(this.getIconKey(key) ?? key, hasLit, litState) : null
  }

  /** The folder of the applet's pictures. */
  getImagePath(bFullPath?: boolean): string {
    return `${bFullPath ? imageRoot() : ''}downloaded/assets/${AppConfig['imagePath']}/`
  }

  iconResolveName(imgName?: string | null, hasLit?: boolean, litState?: LitState): string {
    if (!imgName) console.log('Error: no icon provided, using placeholder.')
    const name = imgName ? `icons/${imgName}` : 'placeholder/icon_placeholder'
    return this.assetsResolve(name, hasLit, litState)
  }

  logoResolveName(imgName?: string | null): string {
    if (!imgName) console.log('Error: no logo provided, using placeholder.')
    return this.assetsResolve(imgName ? `logos/en/${imgName}` : 'placeholder/icon_placeholder')
  }

  typeIconResolve(_key?: string | null, _hasLit?: boolean, _litState?: LitState): string | null {
    return null
  }

  bgResolve(imgName?: string | null): string {
    if (!imgName) console.log('Error: missing background image, using placeholder.')
    return this.getImagePath() + fileName(imgName ? `bg/${imgName}` : 'placeholder/header_placeholder')
  }

  assetsResolve(imgName: string, hasLit?: boolean, litState?: LitState): string {
    return this.getImagePath(true) + fileName(imgName, litSuffix(hasLit, litState))
  }

  /** A finished path, made full when it isn't. */
  alreadyResolved(imgPath: string): string {
    return imgPath.includes(imageRoot()) ? imgPath : imageRoot() + imgPath
  }

  /** Finds a picture by whatever kind of name a layout or an answer gives. */
  intelligentResolver(imageName?: string | null, hasLit?: boolean, litState?: LitState): string | null {
    if (!imageName) return null
    if (imageName.includes('://')) return imageName
    if (Object.hasOwn(this.iconMap, imageName)) return iconResolve(imageName, hasLit, litState)
    if (imageName.includes('.')) return this.alreadyResolved(imageName)
    if (imageName.includes('/')) return this.assetsResolve(imageName, hasLit, litState)
    return iconResolveName(imageName, hasLit, litState)
  }
}

// The same through the applet's resolver, for those who don't hold it.

const installed = (): ImageResolver | undefined => app.controller?.imageResolver

/** Null for an empty key. */
export const iconResolve = (key?: string | null, hasLit?: boolean, litState?: LitState): string | null =>
  installed()?.iconResolve(key, hasLit, litState) ?? null

export const iconResolveName = (imgName?: string | null, hasLit?: boolean, litState?: LitState): string | null =>
  installed()?.iconResolveName(imgName, hasLit, litState) ?? null

export const typeIconResolve = (key?: string | null, hasLit?: boolean, litState?: LitState): string | null =>
  installed()?.typeIconResolve(key, hasLit, litState) ?? null

export const intelligentResolver = (imageName?: string | null, hasLit?: boolean, litState?: LitState): string | null =>
  installed()?.intelligentResolver(imageName, hasLit, litState) ?? null

/** The nation's flag as a background. */
export function flagResolve(nation: string): string | null {
  const resolver = installed()
  return resolver ? resolver.getImagePath() + fileName(String(resolver.getBackgroundNationFlag(nation))) : null
}

const waiting = new Map<string, ImageLoadListener>()
let lastId = 0

/** Waits for an image element that is still loading, and is kept until that has loaded or failed. */
export class ImageLoadListener {
  /** @param callback gets the image, or null when it can't be loaded */
  constructor(
    private readonly img: HTMLImageElement,
    private readonly callback?: (img: HTMLImageElement | null) => void,
  ) {
    const id = String(++lastId)
    waiting.set(id, this)
    img.setAttribute('ImageLoadListener', id)
    img.addEventListener('load', imageSettled)
    img.addEventListener('error', imageSettled)
  }

  complete(failed: boolean): void {
    const { img, callback } = this
    img.removeAttribute('ImageLoadListener')
    img.removeEventListener('load', imageSettled)
    img.removeEventListener('error', imageSettled)
    callback?.(failed ? null : img)
  }
}

function imageSettled({ type, target }: Event): void {
  const id = (target as Element).getAttribute('ImageLoadListener') ?? ''
  const listener = waiting.get(id)
  waiting.delete(id)
  listener?.complete(type === 'error')
}
