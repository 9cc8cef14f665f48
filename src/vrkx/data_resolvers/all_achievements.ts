import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { app } from '../../core/app.ts'
import { filterObject } from '../../core/apptools.ts'
import { type DataRecord, isRecord, onlyRecords } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'
import { MERGED_RIBBON } from './ribbons.ts'

declare module '../../core/app.ts' {
  interface Controller {
    /** Names and order of the awards' sections, by id, as the web API gave them at the start. */
    achievement_sections?: DataRecord
  }
}

/** An award as the web API describes it. */
interface CatalogueEntry {
  /** "achievements" for medals, "ribbons" for what single battles bring. */
  category: string
  section?: string
  name: string
  /** Missing for awards that come in classes: each class has its own. */
  image?: string
  /** Class number to the class. */
  options?: Record<string, { name: string; image?: string }>
  description?: string
}

export interface Award extends CatalogueEntry {
  id: string
  /** A text, or the token of one. */
  sectionName?: string
}

export interface AwardSection {
  /** A text, or the token of one. */
  name: string
  medals: Award[]
}

type Catalogue = Record<string, CatalogueEntry>

interface SectionTitle {
  name: string
  /** The lowest comes first. */
  order: number
}

/** Titles and order of sections that the web API doesn't name. */
const achievementSectionTempMap = {
  battle: { name: '::label_battle_hero', order: 0 },
  special: { name: '::label_honorary_ranks', order: 1 },
  epic: { name: '::label_epic_medals', order: 2 },
  group: { name: '::label_group_awards', order: 3 },
  memorial: { name: '::header_commemorative_tokens', order: 4 },
  class: { name: '::label_stage_awards', order: 5 },
  action: { name: '::label_special', order: 6 },
  ribbons: { name: '::button_label_battle_ribbons', order: 7 },
}

/** All awards that there are, in sections, or those that the screen names. */
export class AllAchievements_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const category = String(this.getValue('category') ?? 'achievements')
    // Renderers read it there, to know whose counts to show.
    this.tile.data['category'] = category
    resolveWith(this, callback, getPapi().encyclopedia.achievements.promise(), (answer) => {
      const saveTo = String(this.getValue('saveTo') ?? 'achievements')
      if (isRecord(answer)) this.setValue(saveTo, this.choose(onlyRecords<CatalogueEntry>(answer), category))
    })
  }

  private choose(catalogue: Catalogue, category: string): unknown {
    if (category !== 'achievements') return [ribbonSection(catalogue, category)]
    if (this.getValue('group') === true) return this.groupAchievements(catalogue)
    const select = this.getValue('select')
    return Array.isArray(select) ? filterObject(select, catalogue) : undefined
  }

  groupAchievements(catalogue: Catalogue): AwardSection[] {
    const sections: AwardSection[] = []
    for (const [id, award] of Object.entries(catalogue)) {
      if (id === MERGED_RIBBON) continue
      const section = award.category === 'ribbons' ? 'ribbons' : award.section
      const { name, order } = describeSection(section)
      sections[order] ??= { name, medals: [] }
      sections[order].medals.push({ ...award, id, section, sectionName: name })
    }
    // Orders that no award has leave holes.
    return sections.filter(Boolean)
  }
}

/** A section that nobody has described counts as `action`. */
function describeSection(id = ''): SectionTitle {
  const { ribbons, action } = achievementSectionTempMap
  if (id === 'ribbons') return ribbons
  const titles = { ...achievementSectionTempMap, ...app.controller.achievement_sections } as Record<
    string,
    SectionTitle
  >
  return Object.hasOwn(titles, id) ? titles[id]! : action
}

function ribbonSection(catalogue: Catalogue, category: string): AwardSection {
  const { name } = achievementSectionTempMap.ribbons
  const medals = Object.entries(catalogue)
    .filter(([id, award]) => award.category === category && id !== MERGED_RIBBON)
    .map(([id, award]) => ({ ...award, id, sectionName: name }))
  return { name, medals }
}
