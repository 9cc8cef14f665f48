import { TouchHandler } from '../core/elementBase.ts'

/** Notes that a checkout was asked for. No list of plug-ins names it. */
export class Checkout_TouchHandler extends TouchHandler {
  override OnTap(): void {
    console.log('A checkout was asked for.')
  }
}
