/** A gauge for single values, as page graphics or on a canvas. No screen shows it yet: the app doesn't load it. */

import { DoTween } from '../core/apptools.ts'
import { Color, lerpColor } from '../core/colortools.ts'
import { TileRenderer } from '../core/elementBase.ts'
import { clamp, DEG2RAD, nearZero } from '../core/mathtools.ts'
import type { Tile } from '../core/tilex/index.ts'
import type { Tween } from '../platform/tween.ts'
import { createSharpCanvas, drawWithRaisedSign } from './infographic_tools.ts'

/** A Bezier curve: its start, two control points and its end, each as x and y. */
type QuarterArc = readonly number[]

/** How far the control points of a quarter circle are from its ends, as a share of the radius. */
const QUARTER_HANDLE = 0.551915024494

/** The gap between two segments, as a share of both. */
const GAP = 0.1

const SEGMENTS = 16

const FONT = 'fontbold, Impact'

/** The colours of the segments. */
const ramp = [
  ...['#710b0e', '#801609', '#960000', '#a30700', '#ca1100', '#c9351d', '#c9351d', '#de4500'],
  ...['#de5200', '#e5580d', '#e86a12', '#d97b0e', '#e4871c', '#FF9900', '#FFCC00', '#FFFF00'],
] as const

/** Builds page graphics out of arcs. Angles in degrees, clockwise. */
export class ArcTool {
  createElement(elementType: string, props: Record<string, string | number | undefined>): SVGElement {
    const element = document.createElementNS('http://www.w3.org/2000/svg', elementType) as SVGElement
    for (const [name, value] of Object.entries(props)) {
      if (elementType === 'text' && name === 'text') element.textContent = String(value)
      else if (value !== undefined) element.setAttribute(name, String(value))
    }
    return element
  }

  /** A curve close to the arc, which may be a quarter of a circle at most. 0 lies on the right. */
  createQuarterArc(startAngle: number, endAngle: number, radius: number): QuarterArc {
    const handle = (QUARTER_HANDLE * radius * (endAngle - startAngle)) / 90
    const pointAt = (angle: number, turn: number) => {
      const [along, across] = [angle * DEG2RAD, (angle + turn) * DEG2RAD]
      const reach = turn ? handle : 0
      return [radius * Math.cos(along) + reach * Math.cos(across), radius * Math.sin(along) + reach * Math.sin(across)]
    }
    const points = [pointAt(startAngle, 0), pointAt(startAngle, 90), pointAt(endAngle, -90), pointAt(endAngle, 0)]
    return points.flat().map((value) => nearZero(value))
  }

  /** One path along all pieces, in a ring with that outer radius. */
  makePathElement(
    pieces: readonly QuarterArc[],
    pieceNum: number,
    id: string,
    pathClass: string | undefined,
    outer: number,
    width: number,
  ): SVGElement {
    const [x, y] = pieces[0] ?? []
    const curves = pieces.map((piece) => ` C ${piece.slice(2).join(' ')}`)
    return this.createElement('path', {
      id,
      'data-segment': pieceNum,
      fill: 'none',
      'stroke-width': width,
      class: pathClass,
      transform: `translate(${outer},${outer})`,
      d: pieces.length ? `m ${x} ${y}${curves.join('')}` : '',
    })
  }

  /** A ring's arc, from the smaller angle to the larger one. */
  createArc(
    offsetAngle: number,
    startAngle: number,
    endAngle: number,
    innerRadius: number,
    outerRadius: number,
    pieceNum: number,
    id: string,
    pathClass?: string,
  ): SVGElement {
    const outer = Math.max(innerRadius, outerRadius)
    const width = Math.max(Math.abs(outerRadius - innerRadius), 0.001)
    const from = offsetAngle + Math.min(startAngle, endAngle)
    const sweep = Math.min(Math.abs(endAngle - startAngle), 360)
    const pieces = Array.from({ length: Math.ceil(sweep / 90) }, (_, piece) =>
      this.createQuarterArc(from + 90 * piece, from + Math.min(90 * (piece + 1), sweep), outer - width / 2),
    )
    return this.makePathElement(pieces, pieceNum, id, pathClass, outer, width)
  }

  /** A ring, or a part of one, in segments with gaps between them. Here 0 lies at the top. */
  draw(
    offset: number,
    start: number,
    end: number,
    radius: number,
    width: number,
    segments: number,
    idPrefix: string,
    pathClass?: string,
  ): SVGElement {
    const count = segments || 1
    const slot = Math.min(Math.abs(end - start), 360) / count
    const first = Math.min(start, end) + offset - 90
    const arcs = Array.from({ length: count }, (_, index) => {
      const from = first + (index + GAP / 2) * slot
      const to = from + (1 - GAP) * slot
      return this.createArc(0, from, to, radius - width / 2, radius + width / 2, index, idPrefix, pathClass)
    })
    const [only, ...others] = arcs
    if (only && !others.length) return only
    const group = this.createElement('g', {})
    group.append(...arcs)
    return group
  }
}

/** The gauge as page graphics. */
export class CircleValueInfographic {
  private readonly arctool = new ArcTool()

  constructor(
    private readonly id: string,
    private readonly width: number,
    private readonly height: number,
  ) {}

  /** @param value 0 to 1 */
  render(value: number, svgParent: Element): void {
    const { arctool, id } = this
    const outer = Math.min(this.width, this.height) / 2
    const thickness = 0.2 * outer
    const radius = outer - thickness / 2
    const disc = 0.85 * (outer - thickness)
    const lit = Math.round(SEGMENTS * value)
    const turn = (360 * lit) / SEGMENTS
    const center = { cx: outer, cy: outer }

    const empty = arctool.draw(0, turn, 360, radius, thickness, SEGMENTS - lit, `${id}_bg`)
    const filled = arctool.draw(0, 0, turn, radius, thickness, lit, `${id}_filled`)
    this.setCSS(empty, lit > 1 ? filled.children : [filled])
    svgParent.replaceChildren(
      arctool.createElement('circle', { ...center, r: disc, fill: this.getValueColor(value) }),
      arctool.createElement('circle', { ...center, r: 0.8 * disc, fill: '#0f0f0f' }),
      arctool.createElement('text', {
        x: outer,
        y: outer,
        'text-anchor': 'middle',
        'dominant-baseline': 'central',
        'font-family': FONT,
        'font-size': 45,
        fill: '#eeeeee',
        text: `${Math.round(100 * value)}%`,
      }),
      empty,
      filled,
    )
  }

  private setCSS(empty: SVGElement, filled: Iterable<Element>): void {
    empty.style.stroke = '#333333'
    for (const segment of filled) {
      const color = ramp[Number(segment.getAttribute('data-segment'))]
      if (color) segment.setAttribute('stroke', color)
    }
  }

  getValueColor(value: number): string {
    const place = (ramp.length - 1) * value
    const [from, to] = [ramp[Math.floor(place)], ramp[Math.ceil(place)]]
    return lerpColor(new Color(from ?? ''), new Color(to ?? ''), place % 1).toHex()
  }
}

/** The gauge on a canvas. */
export class CircleValueInfographic_Canvas {
  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {}

  /** @param value 0 to 1 */
  render(value: number, ctx: CanvasRenderingContext2D): void {
    const diameter = Math.min(this.width, this.height)
    const lineWidth = 0.1 * diameter
    const radius = (diameter - lineWidth) / 2
    const lit = Math.floor(SEGMENTS * value)
    ctx.save()
    ctx.translate(this.width / 2, this.height / 2)
    ctx.lineWidth = lineWidth
    this.drawCanvasSegments(ctx, radius, lit)
    const outer = 0.85 * (radius - lineWidth / 2)
    ctx.lineWidth = 0.2 * outer
    strokeArc(ctx, 0.9 * outer, 0, 2 * Math.PI, ramp[Math.min(lit, SEGMENTS - 1)]!)
    ctx.fillStyle = '#eeeeee'
    drawWithRaisedSign(ctx, String(Math.floor(100 * value)), `45px ${FONT}`, '%', `25px ${FONT}`)
    ctx.restore()
  }

  private drawCanvasSegments(ctx: CanvasRenderingContext2D, radius: number, lit: number): void {
    const slot = (2 * Math.PI) / SEGMENTS
    for (const [index, color] of ramp.entries()) {
      const from = -Math.PI / 2 + (index + GAP / 2) * slot
      strokeArc(ctx, radius, from, from + (1 - GAP) * slot, index < lit ? color : '#333333')
    }
  }
}

function strokeArc(ctx: CanvasRenderingContext2D, radius: number, from: number, to: number, color: string): void {
  ctx.strokeStyle = color
  ctx.beginPath()
  ctx.arc(0, 0, radius, from, to)
  ctx.stroke()
}

interface GaugeData {
  /** Per cent. */
  value?: number | string
  /** Page graphics instead of a canvas. */
  svg?: boolean
}

export class CircleInfographic_Renderer extends TileRenderer {
  private draw: ((value: number) => void) | undefined
  private tween: Tween | undefined

  override RenderHTML(tile: Tile): void {
    const data = tile.data as GaugeData
    this.draw ??= createGauge(tile, !!data.svg)
    const { draw } = this
    draw(0)
    const target = (Number(data.value) || 0) / 100
    this.tween?.kill()
    this.tween = DoTween(Math.max(0.25, target), 0, target, undefined, (value) => draw(clamp(Math.abs(value), 0, 1)))
  }

  override Destroy(): void {
    this.tween?.kill()
  }
}

/** Adds a gauge to the tile and returns what draws a value from 0 to 1 into it. */
function createGauge(tile: Tile, isSvg: boolean): (value: number) => void {
  const width = tile.width ?? 0
  const size = Math.floor(0.8 * width)
  const room = Math.floor(width - size) / 2
  if (isSvg) {
    const svg = new ArcTool().createElement('svg', { width: size, height: size })
    svg.style.paddingTop = `${room}px`
    tile.EnsureElement().append(svg)
    const gauge = new CircleValueInfographic(`gauge_${tile.elementId}`, size, size)
    return (value) => gauge.render(value, svg)
  }
  const canvas = createSharpCanvas(size, size)
  Object.assign(canvas.style, { position: 'absolute', left: `${room}px`, paddingTop: `${room}px` })
  tile.EnsureElement().append(canvas)
  const ctx = canvas.getContext('2d')!
  const gauge = new CircleValueInfographic_Canvas(size, size)
  return (value) => {
    ctx.clearRect(0, 0, size, size)
    gauge.render(value, ctx)
  }
}
