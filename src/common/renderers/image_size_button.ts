/*
 * Draws a button for one picture size and, on a tap, makes that size the default and moves on to a
 * page. The controller holds the chosen size, so the lit state is worked out anew at each drawing.
 */
import { app } from '../../core/app.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { ButtonHelper_RenderButton } from '../render_helper.ts'
import { ChoiceHandler } from './choice_handler.ts'

interface ImageSizeData {
  /** Such as "small". */
  imageSize?: string
  /**
   * Written by the renderer before the button is drawn; a value from the layout is overwritten.
   */
  litState?: number
  target?: string
  targetLayout?: string
  addPageToNavHistory?: boolean
}

/** A button that is lit while its picture size is the chosen one. */
export class ImageSizeButton_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['title']

  override RenderHTML(tile: Tile): void {
    const data = tile.data as ImageSizeData
    data.litState = String(app.controller.GetDefaultImageSize()) === String(data.imageSize) ? 1 : 0
    ButtonHelper_RenderButton(tile)
  }
}

export class ImageSizeButton_TouchHandler extends ChoiceHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    this.ShowUIFeedback(tile, touchController.touchElement).then(() => {
      const { imageSize, target = '@curr', targetLayout = '@curr', addPageToNavHistory } = tile.data as ImageSizeData
      // The size is set before the transition, so the page that is drawn next already finds it.
      if (imageSize) app.controller.SetDefaultImageSize(imageSize)
      app.controller.transition(target, targetLayout, null, addPageToNavHistory === true)
    })
  }
}
