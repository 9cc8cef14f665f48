/** Renderers of infographics; registered like the common renderers. */
export { DeltaValueInfographic_Renderer, NewsItem_Renderer } from './infographic/composites.ts'
export { DeltaBarInfograph } from './infographic/delta_bar.ts'
export { MeterInfographic_Renderer } from './infographic/meter.ts'
export { OdometerInfographic_Renderer } from './infographic/odometer.ts'
