/*
 * One route serves all pictures: the kind in the path selects a painter, the file name without its
 * ending becomes the name to draw, and the query carries options. The painter's SVG is turned into
 * a PNG before it is sent.
 */
import { Hono } from 'hono'
import { shipById } from '../data/naval/ships.ts'
import { vehicleById, vehicles } from '../data/vehicles.ts'
import { mayFail } from '../faults.ts'
import type { Env } from '../state.ts'
import { avatar, emblem, level, medal, plate, ribbon } from './badges.ts'
import { porthole, rank, seaMedal, shipPart } from './naval.ts'
import { type DrawIcon, drawIcon, toPng } from './packages.ts'
import { scene } from './scene.ts'
import { shipPicture } from './ship.ts'
import { vehiclePicture } from './vehicle.ts'

/**
 * An undefined result means that there is no such picture, and the route answers it with 404.
 */
type Draw = (name: string, icon: DrawIcon, query: Record<string, string>) => string | undefined

const painters: Record<string, Draw> = {
  vehicle(tank_id) {
    const vehicle = vehicleById(tank_id)
    return vehicle && vehiclePicture(vehicle)
  },
  ship(ship_id, _icon, { size }) {
    const ship = shipById(ship_id)
    return ship && shipPicture(ship, size)
  },
  // Query values arrive as text, hence the conversion here; the defaults hold only when the option
  // is absent.
  medal: (id, icon, { stage = 0 }) => medal(id, Number(stage), icon),
  ribbon,
  emblem: (set, icon, { size = 256 }) => emblem(set, Number(size), icon),
  avatar,
  upgrade: plate,
  news: plate,
  article: scene,
  film: scene,
  level: (number) => level(Number(number)),
  seamedal: seaMedal,
  skill: porthole,
  module: shipPart,
  modification: shipPart,
  rank,
}

/** Three vehicles whose pictures show what a slow or broken picture host does to a screen. */
const [late, missing, never] = vehicles.slice(-3).map(({ tank_id }) => `/pictures/vehicle/${tank_id}.png`)

const after = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

export const pictures = new Hono<Env>().get('/pictures/:kind/:file{.+\\.png}', mayFail('pictures'), async (context) => {
  const { kind, file } = context.req.param()
  const { path } = context.req
  if (path === late) await after(3000)
  // As good as never, without keeping one of the browser's few connections for ever.
  if (path === never) await after(60_000)
  // Asking for own keys keeps a kind such as "toString" from finding a method that every object
  // inherits.
  const draw = Object.hasOwn(painters, kind) ? painters[kind] : undefined
  // Cutting four characters removes ".png". The late picture is drawn after its wait, while the
  // other two skip the painter and end in 404.
  const svg = path === missing || path === never ? undefined : draw?.(file.slice(0, -4), drawIcon, context.req.query())
  if (!svg) return context.notFound()
  return context.body(toPng(svg), 200, { 'content-type': 'image/png', 'cache-control': 'max-age=3600' })
})
