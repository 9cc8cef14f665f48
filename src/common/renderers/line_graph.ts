/*
 * Draws daily records as dots joined by a line, with dates below and value labels on the left.
 * Until a record holds a number under the chosen name, a text stands there instead; then a canvas
 * replaces it and stays unchanged. `layOut` measures once and the drawing functions share its
 * result. Their order matters: later parts cover earlier ones, and the context keeps its font,
 * colours and alignment between them.
 */
import { TileRenderer } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { canvasFont } from '../../platform/fonts.ts'
import { createSharpCanvas } from '../infographic_tools.ts'
import { renderTextDiv, simplifyDecimal } from '../render_helper.ts'
import { createScale, type GraphScale, type ScaleData } from './line_graph_scale.ts'

interface DayRecord {
  /** "YYYYMMDD" */
  date: string
  [value: string]: unknown
}

interface LineGraphData extends ScaleData {
  /** In drawing order. */
  saveTo?: readonly DayRecord[] | null
  /** The value to plot, by its name in the records. */
  graphData: string
  noResultsLabel?: string
  styleClass?: string
  fontEm?: number

  /** The distance that the others follow from, px. */
  padding?: number
  /** The room of a single label, px; several are measured. */
  leftPadding?: number
  backgroundColor?: string
  boxColor?: string
  /** A picture that fills the box as a pattern. */
  boxImgsrc?: string
  boxAlpha?: number
  font?: string
  labelColor?: string
  dotColor?: string
  dotRadius?: number
  lineWidth?: number
  /** Makes the grid visible. */
  debug?: boolean
}

/** What the parts of the drawing share, px. */
interface Graph {
  ctx: CanvasRenderingContext2D
  data: LineGraphData
  records: readonly DayRecord[]
  scale: GraphScale
  width: number
  height: number
  padding: number
  /** Left edge of the box. */
  left: number
  /** Between days. */
  columnWidth: number
  /** Heights of the lowest and the highest label. */
  bottom: number
  top: number
}

const dataOf = (tile: Tile) => tile.data as unknown as LineGraphData

/** Any more days and their labels would run into each other. */
const MAX_LABELLED_DAYS = 7

/** Nothing for a day without battles. */
function scoreOf(record: DayRecord, { graphData, digits = 0, roundingMode }: LineGraphData): number | undefined {
  // A day with 0 has a score and gets a dot. A missing field, null or a number written as text
  // gives none.
  const value = record[graphData]
  return typeof value === 'number' ? simplifyDecimal(value, digits, roundingMode) : undefined
}

/** A value of each day as a line. It is drawn once. */
export class LineGraph_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { cache, element } = tile
    // A cached canvas ends each later call here, even when the data has changed.
    if (cache['canvasElem'] || !element) return
    const data = dataOf(tile)
    const notice = cache['noResults'] as HTMLElement | undefined
    // A missing list counts like an empty one, and so does a list whose records all lack a number.
    if (!data.saveTo?.some((record) => scoreOf(record, data) !== undefined)) {
      if (notice) return
      const { styleClass, fontEm, noResultsLabel } = data
      const text = renderTextDiv(textResolve(noResultsLabel), { width: tile.width, styleClass, fontEm })
      element.append(text)
      cache['noResults'] = text
      return
    }
    notice?.remove()
    this.createCanvas(tile, element)
  }

  private createCanvas(tile: Tile, element: HTMLElement): void {
    const { backgroundColor = '#666666', boxColor, boxImgsrc } = dataOf(tile)
    const width = tile.width ?? 0
    const height = tile.height ?? 0
    const canvas = createSharpCanvas(width, height)
    // Cached before a box picture has loaded, so that drawing the tile again meanwhile does not
    // start a second canvas.
    tile.cache['canvasElem'] = canvas
    const ctx = canvas.getContext('2d')
    if (!ctx) return
    ctx.fillStyle = backgroundColor
    ctx.fillRect(0, 0, width, height)

    // The canvas enters the page when it is complete, which with a box picture is after the
    // picture has loaded.
    const finish = (boxFill?: string | CanvasPattern | null) => {
      this.finishDrawing(tile, ctx, boxFill)
      element.append(canvas)
    }
    // A colour wins over a picture. With neither, the box gets no fill and is cleared.
    if (boxColor || !boxImgsrc) {
      finish(boxColor)
      return
    }
    const picture = new Image()
    picture.onload = () => finish(ctx.createPattern(picture, 'repeat'))
    picture.src = boxImgsrc
  }

  private finishDrawing(tile: Tile, ctx: CanvasRenderingContext2D, boxFill?: string | CanvasPattern | null): void {
    const graph = layOut(tile, ctx)
    const { width, height, padding, left, data } = graph
    // The box starts at the left edge and is as wide as the whole canvas, which cuts off the rest.
    // Three paddings stay free below it for the dates.
    const box = [left, 0, width, height - 3 * padding] as const
    if (boxFill) {
      ctx.globalAlpha = data.boxAlpha || 1
      ctx.fillStyle = boxFill
      ctx.fillRect(...box)
    } else {
      // Takes the background away again, so the page behind the canvas shows through the box.
      ctx.clearRect(...box)
    }
    if (data.debug) drawGrid(graph)
    // Box and grid may have left the context translucent, which would make the labels, dots and
    // line pale.
    ctx.globalAlpha = 1
    ctx.fillStyle = data.labelColor || '#ffffff'
    // The dates must come before the values, because `drawValues` changes the text baseline and
    // they would move.
    this.drawDays(graph)
    drawValues(graph)
    drawLine(graph)
  }

  private drawDays(graph: Graph): void {
    const { ctx, records, height, padding } = graph
    const hasRoom = records.length <= MAX_LABELLED_DAYS
    // Of nine days, those at the indexes 0, 4 and 8 are labelled.
    const labelled = [0, Math.floor(records.length / 2), records.length - 1]
    ctx.textAlign = 'center'
    for (const [index, { date }] of records.entries()) {
      if (hasRoom || labelled.includes(index)) {
        ctx.fillText(this.formatDate(date, !hasRoom), dayPosition(graph, index), height - padding)
      }
    }
  }

  /** @param dateString "YYYYMMDD" */
  formatDate(dateString: string, showMonth = false): string {
    // "20150310" gives "10", or "03/10" with the month.
    const day = dateString.slice(6, 8)
    return showMonth ? `${dateString.slice(4, 6)}/${day}` : day
  }
}

function layOut(tile: Tile, ctx: CanvasRenderingContext2D): Graph {
  const data = dataOf(tile)
  const records = data.saveTo ?? []
  const width = tile.width ?? 0
  const height = tile.height ?? 0
  const padding = data.padding || 10
  // The empty array makes `flatMap` drop days without a score; an undefined among the values would
  // turn the scale's ends into NaN.
  const scale = createScale(
    records.flatMap((record) => scoreOf(record, data) ?? []),
    data,
  )
  // Must be set before the labels are measured, since their widths depend on the font.
  ctx.font = canvasFont(data.font || '10px Arial')
  const isSingle = scale.labels.length === 1
  const widest = Math.max(...scale.labels.map((label) => ctx.measureText(label).width))
  // With a widest label of 32 px and a padding of 10 the box begins at 42, and the labels end 5 px
  // before it.
  const left = isSingle ? data.leftPadding || 50 : widest + padding
  const middle = height / 2 - padding
  // One column more than there are days keeps the last dot off the right edge: 342 px of width, 42
  // of them left of the box, and five days give columns of 50 px and dots from 92 to 292.
  return {
    ctx,
    data,
    records,
    scale,
    width,
    height,
    padding,
    left,
    columnWidth: (width - left) / (records.length + 1),
    bottom: isSingle ? middle : height - 2.5 * padding,
    top: isSingle ? middle : 2.5 * padding,
  }
}

const dayPosition = ({ left, columnWidth }: Graph, index: number) => left + columnWidth * (index + 1)

/**
 * A single label has no distance to another; the 1 keeps the division from being by zero.
 */
const labelDistance = ({ bottom, top, scale }: Graph) => (bottom - top) / Math.max(1, scale.labels.length - 1)

function drawValues(graph: Graph): void {
  const { ctx, scale, left, padding, bottom } = graph
  ctx.textAlign = 'right'
  ctx.textBaseline = 'middle'
  for (const [index, label] of scale.labels.entries()) {
    ctx.fillText(label, left - padding / 2, bottom - index * labelDistance(graph))
  }
}

function drawLine(graph: Graph): void {
  const { ctx, data, records, scale, bottom, top } = graph
  const { dotColor = '#ff0000', dotRadius = 5, lineWidth = 2 } = data
  const { low, high } = scale
  // The line is gathered in a path of its own, because each dot starts a new path on the context.
  const line = new Path2D()
  ctx.fillStyle = ctx.strokeStyle = dotColor
  for (const [index, record] of records.entries()) {
    const value = scoreOf(record, data)
    // The day keeps its column but adds no point, so the line runs straight from the day before to
    // the next one with a value.
    if (value === undefined) continue
    const x = dayPosition(graph, index)
    // With a scale from 0 to 50 between the heights 175 and 25, the value 20 gives 175 - 60 - 5 =
    // 110. For a single label both heights are equal, and the division by a range of zero is
    // avoided.
    const y = bottom > top ? bottom - ((value - low) * (bottom - top)) / (high - low) - dotRadius : bottom
    ctx.beginPath()
    ctx.arc(x, y, dotRadius, 0, 2 * Math.PI)
    ctx.fill()
    line.lineTo(x, y)
  }
  ctx.lineWidth = lineWidth
  // A canvas ignores a line width of 0 and keeps the former one, so the line has to be left out
  // explicitly.
  if (lineWidth > 0) ctx.stroke(line)
}

function drawGrid(graph: Graph): void {
  const { ctx, records, scale, left, columnWidth, width, height, padding } = graph
  const distance = labelDistance(graph)
  const fill = (color: string, ...area: [x: number, y: number, width: number, height: number]) => {
    ctx.fillStyle = color
    ctx.fillRect(...area)
  }
  ctx.globalAlpha = 0.5
  for (const index of records.keys()) {
    // A stripe ends where the dot of its day stands, as `dayPosition` adds one column.
    fill(index % 2 ? '#fe2e2e' : '#b62020', left + columnWidth * index, 0, columnWidth, height)
  }
  fill('#0900ff', 0, 0, width, 2 * padding)
  fill('#0900ff', 0, height - 3 * padding, width, 3 * padding)
  for (let band = 0; band < scale.labels.length - 1; band++) {
    fill(band % 2 ? '#74d600' : '#028900', 0, 2 * padding + distance * band, width, distance)
  }
}
