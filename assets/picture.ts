/** A variant of a picture: its file's name ends in "_" and the state. */
export type State = 'lit1' | 'lit2' | 'disable'

/** What a figure is made of. Without one it takes the applet's own metal; lit and disabled figures always do. */
export type Finish = 'white' | 'iron' | 'gold' | 'silver' | 'bronze' | 'red' | 'yellow' | 'green'

export type VehicleClass = 'light' | 'medium' | 'heavy' | 'destroyer' | 'spg'

export type ShipClass = 'destroyer' | 'cruiser' | 'battleship' | 'carrier'

/** One figure of the icons' common family. */
export type Figure =
  /** A name in the icon set. */
  | { glyph: string }
  /** Strokes, or a filled shape, in a box of 24 by 24. */
  | { lines: string }
  | { solid: string }
  | { vehicle: VehicleClass }
  /** Two vehicles that face each other. */
  | { versus: readonly [VehicleClass, VehicleClass] }
  | { ship: ShipClass }
  /** So many people in helmets. */
  | { crew: 1 | 2 | 3 }
  /** The emblem of the applet's game. */
  | { emblem: 'tank' | 'naval' }

export type Icon = Figure & {
  shows: string
  finish?: Finish
  /** Struck into a coin. */
  on?: 'coin'
  /** A small second figure at the lower right. */
  mark?: Figure & { finish?: Finish }
  states?: readonly State[]
  /** Takes the figure's place when it is lit. */
  whenLit?: Figure & { finish?: Finish }
}

export type Nation =
  | 'germany'
  | 'uk'
  | 'usa'
  | 'ussr'
  | 'france'
  | 'japan'
  | 'china'
  | 'poland'
  | 'russia'
  | 'spain'
  | 'panasia'
  /** A fleet of no nation's. */
  | 'fleet'

export interface Flag {
  shows: string
  nation: Nation
  /** A round badge, a small flag of 2 by 1, or cloth behind a vehicle. */
  as: 'badge' | 'flag' | 'cloth'
  states?: readonly State[]
}

/** A page title's wide background: figures before a glowing horizon. */
export interface Header {
  shows: string
  /** From the left edge and from the right one to the middle, which belongs to the title. */
  left: Figure
  right: Figure
  /** The figures are small, so that the picture also looks well behind something that hides its upper part. */
  isFar?: true
}

/** A strip that darkens the edge it is named for. */
export interface Fade {
  shows: string
  fade: 'top' | 'right' | 'bottom' | 'left'
}

/** A picture with a drawing of its own. */
export interface Drawing {
  shows: string
  drawing: DrawingName
}

export type DrawingName =
  | 'login'
  | 'logo'
  | 'xbox'
  | 'playstation'
  | 'speedometer'
  | 'silhouette'
  | 'blank'
  | 'scanlines'
  | 'navalLogo'
  | 'fleet'
  | 'skyAbove'
  | 'seaBelow'
  | 'water'
  | 'shipCoarse'
  | 'shipFair'
  | 'shipFine'
  | 'textBar'
  | 'switchOff'
  | 'switchOn'

export type Picture = Icon | Flag | Header | Fade | Drawing

/** Folder, then file name without state and ending. */
export type PictureTable = Record<string, Record<string, Picture>>
