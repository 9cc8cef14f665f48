/*
 * Ties the names found in data to the classes behind them, in one table for drawings and one for
 * controllers. The keys are the class names themselves, so renaming a class also changes what data
 * has to say. The exported types are derived from the table of drawings and follow it by
 * themselves: a new component type needs its import and its entry here.
 */
import { BargraphImageText } from './infographic_components/bargraphimagetext.ts'
import type { ComponentDescriptor, InfographicComponentBase } from './infographic_components/base.ts'
import { ButtonComponent } from './infographic_components/button.ts'
import { CheckboxComponent, CheckboxController } from './infographic_components/checkbox.ts'
import { CircleValueComponent } from './infographic_components/circlevalue.ts'
import { ComparisonBarsComponent } from './infographic_components/comparisonbars.ts'
import { ButtonController, type ComponentControllerBase } from './infographic_components/controllers.ts'
import { DeltaBarComponent } from './infographic_components/deltabar.ts'
import { DotRowComponent } from './infographic_components/dotrow.ts'
import { ImageComponent } from './infographic_components/image.ts'
import { ObjectFillComponent } from './infographic_components/objectfill.ts'
import { ScrollWheelController } from './infographic_components/scrollwheel/controller.ts'
import { ScrollWheelComponent } from './infographic_components/scrollwheel/index.ts'
import { ShapeComponent } from './infographic_components/shape.ts'
import { StaticCircleImageTextComponent } from './infographic_components/staticcircleimagetext.ts'
import { TextComponent } from './infographic_components/text.ts'
import { VerticalBarValue } from './infographic_components/verticalbarvalue.ts'
import { WeightedCircleComponent } from './infographic_components/weightedcircle.ts'

/**
 * An entry must be constructible without arguments; its `descriptor` is static, so it can be read
 * before there is an instance.
 */
interface ComponentClass {
  new (): InfographicComponentBase
  readonly descriptor: ComponentDescriptor
}

/** The component types by the names that composite files use. */
const components = {
  BargraphImageText,
  ButtonComponent,
  CheckboxComponent,
  CircleValueComponent,
  ComparisonBarsComponent,
  DeltaBarComponent,
  DotRowComponent,
  ImageComponent,
  ObjectFillComponent,
  ScrollWheelComponent,
  ShapeComponent,
  StaticCircleImageTextComponent,
  TextComponent,
  VerticalBarValue,
  WeightedCircleComponent,
} satisfies Record<string, ComponentClass>

/** What the data of each component type holds. */
export type ComponentValues = {
  /**
   * `satisfies` checks the table without widening it, so each name leads to its own data type:
   * `ButtonComponent` to `ButtonData`, not to the general `ComponentData`.
   */
  [Type in keyof typeof components]: InstanceType<(typeof components)[Type]>['componentData']
}

/** The names of the colours that each component type draws with. */
export type ComponentColors = {
  /**
   * Taken from the first parameter of `getStyle`; for `ButtonComponent` that is 'textColor',
   * 'enabledColor' or 'shadowColor'.
   */
  [Type in keyof typeof components]: Parameters<InstanceType<(typeof components)[Type]>['getStyle']>[0]
}

/** The controllers by the names that component types and tile data use. */
const controllers = {
  ButtonController,
  CheckboxController,
  ScrollWheelController,
} satisfies Record<string, new () => ComponentControllerBase>

/**
 * The return types accept any string as a name and make the caller deal with `undefined`.
 */
export const getComponentDescriptors = (): Readonly<Record<string, ComponentClass | undefined>> => components
export const getComponentControllers = (): Readonly<Record<string, (new () => ComponentControllerBase) | undefined>> =>
  controllers
