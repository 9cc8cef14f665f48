import type { DataResolver } from '../../core/elementBase.ts'

/** An empty search box shows it, and it stays when the user types. */
export const MAGNIFIER = '\u{1F50D}'

/** What the user has typed into a search box, without the box's sign. */
export const readSearchText = (resolver: DataResolver, text: unknown): string =>
  String(text ?? '')
    .replace(String(resolver.getValue('embeddedIconText') ?? MAGNIFIER), '')
    // Phones' keyboards put a blank behind a word that they have suggested.
    .trim()
