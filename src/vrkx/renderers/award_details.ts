/*
 * Turns a tap on an award into the content of a pop-up. The indexes registered with the picture
 * lead back to the award in the tile's data; from it come the width, the description and a
 * function that draws the top part. That function has one form for medals and one for ribbons.
 * Both work downwards with a running y, add their pieces through the base class, and return the y
 * at which the description may start.
 */
import {
  createTextDiv,
  type DisplayText,
  getFinaCalcHt,
  getRequestedFontEmSize,
  REPLACEMENT_CHARACTER,
  replaceBulletChar,
  replaceSlashNwithNewline,
} from '../../common/render_helper.ts'
import { app } from '../../core/app.ts'
import { localize, textResolve } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { Award } from '../data_resolvers/all_achievements.ts'
import {
  type AwardTouch,
  awardDataOf,
  classOf,
  countOf,
  formatCount,
  getCategory,
  isGuest,
  RenderMedalIcon,
} from './awards.ts'
import { DetailPopup_Handler, type Details, LINE_GAP, TEXT_INDENT } from './detail_popup.ts'

const GREY = '#666666'
const LIGHT_GREY = '#999999'

/** Opens a pop-up on the award that is tapped. */
export class PlayerAchievement_Handler extends DetailPopup_Handler<AwardTouch> {
  /**
   * Gives undefined when the indexes lead to no award in the tile's data, so there is nothing to
   * tell of.
   */
  protected override describe(tile: Tile, { sectionIdx, achievementIdx }: AwardTouch): Details | undefined {
    const { achievements, playerAchievements } = awardDataOf(tile)
    const medal = achievements?.[sectionIdx]?.medals[achievementIdx]
    if (!medal) return undefined
    const isRibbon = medal.category === 'ribbons'
    const ribbonCount = isRibbon ? countOf(playerAchievements?.['ribbons'], medal.id) : undefined
    // A ribbon looks among the ribbon counts first, then in the category that the context names.
    // countOf gives undefined both for a guest and for an award without an entry, so either ends
    // as 0 here.
    const numHave = ribbonCount ?? countOf(playerAchievements?.[getCategory()], medal.id) ?? 0
    // The wide form is half the screen but not less than this: for a medal, a screen of 1400 gives
    // 700, and one of 1000 gives 600 instead of 500.
    const wideFrom = isRibbon ? 400 : 600
    return {
      wideFrom,
      wideWidth: Math.max(wideFrom, Math.floor(app.controller.curWidth / 2)),
      renderTop: (width) =>
        isRibbon ? this.RenderRibbon(tile, width, medal, numHave) : this.RenderMedal(tile, width, medal, numHave),
      description: {
        text: cleanDescription(medal),
        fontEm: getRequestedFontEmSize(tile, 1.5, 'body'),
        styleClass: 'font1 color3',
      },
      closeClass: 'font1 color3',
    }
  }

  /** Fills the top of the pop-up: the picture on the left, beside it name and count. Returns where the text begins. */
  RenderMedal(tile: Tile, controlWidth: number, medal: Award, numHave: number): number {
    // A quarter for the picture, three quarters for the text. With a controlWidth of 338 the
    // picture is 82 px and the text has 246 px less the indent.
    const size = Math.floor((controlWidth - 10) / 4)
    const width = 3 * size - TEXT_INDENT
    const fontEm = getRequestedFontEmSize(tile, 1, 'body')
    let y = 10
    this.addIcon(tile, medal, numHave, size, size, { top: y, left: 0 })
    y += this.addName(tile, nameOf(medal, numHave), width, { top: y, right: 10 })
    this.addLine(
      tile,
      1,
      width,
      null,
      { top: y, right: 10 },
      {
        length: Math.floor((3 * (controlWidth - 10)) / 4),
      },
    )
    y += LINE_GAP

    // Reads y at the time of the call and returns the height of the text, but doesn't move y. The
    // caller decides whether the next text goes below or on the same row.
    const addText = (text: DisplayText, color: string, align: 'left' | 'right', styleClass: string) => {
      const div = createTextDiv(text, color, width, align, TEXT_INDENT, y, null, 0, fontEm, styleClass)
      this.add(tile, div)
      return getFinaCalcHt(div) ?? 0
    }
    // The blank stands in for a missing section name, so that the row still has a text.
    y += addText(localize(medal.sectionName) || ' ', GREY, 'left', 'font1 color3')
    const [label, value] = awardedText(medal, numHave)
    // The height is dropped on purpose: the label that follows goes on the same row, at the left.
    addText(value, LIGHT_GREY, 'right', 'font1 color2')
    y += addText(label, GREY, 'left', 'font1 color3') + 5
    // The picture starts at 10 and ends at size + 10, so the line stays at least 5 px below it
    // even when the texts beside it are short.
    y = Math.max(y, size + 15)
    this.addLine(tile, 2, controlWidth, 'grey', { top: y })
    return y + LINE_GAP
  }

  /** The same for a ribbon, which is too wide to stand beside a text. */
  RenderRibbon(tile: Tile, controlWidth: number, medal: Award, numHave: number): number {
    // With a controlWidth of 338 the ribbon's room is 159 by 53 px. The picture takes 80 percent
    // of that, 127 by 42.
    const ribbonWidth = Math.floor((controlWidth - 20) / 2)
    const ribbonHeight = Math.floor(ribbonWidth / 3)
    const width = controlWidth - 20
    const fontEm = getRequestedFontEmSize(tile, 1, 'body')
    let y = 10
    y += this.addName(tile, nameOf(medal, numHave), width, { top: y, left: 0 })
    this.addLine(tile, 1, width, null, { top: y, left: 5 })
    y += 15

    const left = 10 + Math.floor((controlWidth - ribbonWidth) / 2)
    const pictureWidth = Math.floor(0.8 * ribbonWidth)
    const pictureHeight = Math.floor(0.8 * ribbonHeight)
    // Moves on by the height of the room, not of the picture, which leaves a gap below it. Without
    // a picture no room is taken.
    if (this.addIcon(tile, medal, 0, pictureWidth, pictureHeight, { top: y, left })) y += ribbonHeight

    const section = isGuest() ? { align: 'center', indent: 0 } : { align: 'left', indent: TEXT_INDENT }
    const addText = (text: DisplayText, align: string, indent: number, left: number | null, right: number | null) => {
      const div = createTextDiv(text, GREY, width, align, indent, y, left, right, fontEm, 'font1 color3')
      this.add(tile, div)
      return getFinaCalcHt(div) ?? 0
    }
    y += addText(localize(medal.sectionName) || ' ', section.align, section.indent, 0, null)
    y += addText(awardedText(medal, numHave).join(' '), 'left', 0, null, 0) + 5
    // Matters just when there was no picture: with one, y has already passed 10 + 15 +
    // ribbonHeight.
    y = Math.max(y, ribbonHeight + 15)
    this.addLine(tile, 2, controlWidth, 'grey', { top: y })
    return y + LINE_GAP
  }

  /**
   * Adds the picture lit and without a badge, since the count stands in the text. Returns false,
   * and adds nothing, for an award without a picture.
   */
  private addIcon(
    tile: Tile,
    medal: Award,
    count: number,
    width: number,
    height: number,
    pos: { top: number; left: number },
  ): boolean {
    const icon = RenderMedalIcon(medal, false, true, count, width, height, Math.floor(width / 2))
    if (!icon) return false
    Object.assign(icon.style, { position: 'absolute', top: `${pos.top}px`, left: `${pos.left}px` })
    this.add(tile, icon)
    return true
  }
}

/**
 * With classes, a count of 2 gives the name of class 2, and a count without a class gives the name
 * of the last one. Awards without classes, or with an empty options object, keep their own name.
 */
const nameOf = (medal: Award, numHave: number) => classOf(medal, numHave)?.name ?? medal.name

/** What stands before the count, and the count; blanks for somebody who isn't signed in. */
function awardedText(medal: Award, numHave: number): [label: string, value: string] {
  if (isGuest()) return [' ', ' ']
  // Called without a count, classOf finds the last class if there is one, so here it just tells
  // whether the award has classes.
  const label = textResolve(classOf(medal) ? '::label_class_awarded' : '::label_number_awarded')
  return [label, numHave > 0 ? formatCount(medal, numHave) : textResolve('::text_none')]
}

/**
 * Bullets become hyphens, written line breaks become real ones, and an empty line is added at the
 * end. A missing or empty description is passed on as it is.
 */
const cleanDescription = ({ description }: Award) =>
  description && `${replaceSlashNwithNewline(replaceBulletChar(description, REPLACEMENT_CHARACTER, '-'))}\n\n`
