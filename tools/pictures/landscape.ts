/** What stands between the sky and the ground. Everything is drawn from a seed, so that each build gives the same. */

/** Numbers from 0 to 1 that look random. */
export function sequence(seed: number): () => number {
  let state = seed
  return () => {
    state = (state * 16807) % 2147483647
    return state / 2147483647
  }
}

const round = Math.round

/** Rolling hills: an area whose foot is the ground. */
export function hills(width: number, ground: number, height: number, seed: number): string {
  const next = sequence(seed)
  const steps = 9
  const length = width / steps
  let path = `M0 ${ground}V${round(ground - height * next())}`
  for (let step = 1; step <= steps; step++) {
    const y = round(ground - height * (0.15 + 0.85 * next()))
    path += `S${round((step - 0.45) * length)} ${y} ${round(step * length)} ${y}`
  }
  return `${path}V${ground}Z`
}

/** A town that has seen the war: broken walls, with the sky in their windows. */
export function ruins(from: number, to: number, ground: number, height: number, seed: number): string {
  const next = sequence(seed)
  let path = ''
  for (let x = from; x < to; ) {
    const width = height * (0.16 + 0.34 * next())
    // The town is highest in its middle.
    const middle = 1 - Math.abs((2 * (x - from)) / (to - from) - 1)
    const top = height * (0.25 + 0.75 * next()) * (0.35 + 0.65 * middle)
    const broken = top * (0.45 + 0.5 * next())
    const [left, right] = next() > 0.5 ? [top, broken] : [broken, top]
    const notch = round(x + width * (0.3 + 0.4 * next()))
    path += `M${round(x)} ${ground}V${round(ground - left)}H${notch}L${notch + 3} ${round(ground - (left + right) / 2)}L${round(x + width)} ${round(ground - right)}V${ground}Z`
    const pane = height * 0.055
    for (let y = ground - broken * 0.82; y < ground - pane * 2; y += pane * 2.6) {
      for (let at = x + pane; at < x + width - pane * 1.4; at += pane * 2.2) {
        if (next() > 0.45)
          path += `M${round(at)} ${round(y)}v${round(pane * 1.4)}h${round(pane)}v-${round(pane * 1.4)}Z`
      }
    }
    x += width + height * 0.12 * next()
  }
  return path
}
