/** Renderers of infographics; registered like the common renderers. */
export { DeltaValueInfographic_Renderer, NewsItem_Renderer } from './renderers/composites.ts'
export { DeltaBarInfograph } from './renderers/delta_bar.ts'
export { MeterInfographic_Renderer } from './renderers/meter.ts'
export { OdometerInfographic_Renderer } from './renderers/odometer.ts'
