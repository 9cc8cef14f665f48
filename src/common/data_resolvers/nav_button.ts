import { app } from '../../core/app.ts'
import { DataResolver } from '../../core/elementBase.ts'

/** Lights a navigation button while its container shows the button's page, whichever way the user got there. */
export class NavButton_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const target = this.getDataValue('target')
    const container = target ? app.controller.GetContainer(String(target))?.container : undefined
    if (container) {
      container.AddReresolveListener(this.tile)
      const pages = [this.getDataValue('targetLayout'), this.getDataValue('childTargets') ?? []].flat()
      this.setDataValue('litState', pages.includes(container.layoutName) ? 1 : 0)
    }
    callback()
  }
}
