import { app } from '../../core/app.ts'
import { onEvent } from '../../core/groups.ts'
import { setRealm } from '../../core/realms.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { ChoiceHandler } from './choice_handler.ts'

/** Moves the app to another realm, and home as soon as the web API client has followed. */
export class RealmButton_TouchHandler extends ChoiceHandler {
  override OnTap(tile: Tile): void {
    this.ShowUIFeedback(tile).then(() => {
      // A realm that is refused brings no change, and then no reset of the client either.
      const change = onEvent('realm', 'realmchange', goHomeAfterReset)
      setRealm(String(tile.data['realm'] ?? ''))
      change.off()
    })
  }
}

function goHomeAfterReset(): void {
  const reset = onEvent('papi', 'papireset', () => {
    reset.off()
    app.controller.goHome()
  })
}
