import type { ComponentDescriptor, InfographicComponentBase } from './infographic_components/base.ts'
import { ButtonComponent } from './infographic_components/button.ts'
import { CheckboxComponent, CheckboxController } from './infographic_components/checkbox.ts'
import { ButtonController, type ComponentControllerBase } from './infographic_components/controllers.ts'
import { ImageComponent } from './infographic_components/image.ts'
import { TextComponent } from './infographic_components/text.ts'

interface ComponentClass {
  new (): InfographicComponentBase
  readonly descriptor: ComponentDescriptor
}

/** The component types by the names that composite files use. */
const components = {
  ButtonComponent,
  CheckboxComponent,
  ImageComponent,
  TextComponent,
} satisfies Record<string, ComponentClass>

/** What the data of each component type holds. */
export type ComponentValues = {
  [Type in keyof typeof components]: InstanceType<(typeof components)[Type]>['componentData']
}

/** The controllers by the names that component types and tile data use. */
const controllers = {
  ButtonController,
  CheckboxController,
} satisfies Record<string, new () => ComponentControllerBase>

export const getComponentDescriptors = (): Readonly<Record<string, ComponentClass | undefined>> => components
export const getComponentControllers = (): Readonly<Record<string, (new () => ComponentControllerBase) | undefined>> =>
  controllers
