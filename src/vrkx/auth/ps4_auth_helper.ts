import { decodeParameter } from '../../common/login_markers.ts'
import { AppConfig } from '../../config.ts'
import type { Controller } from '../../core/app.ts'
import { getRealmConfigAsync } from '../../core/realms.ts'
import { CCAuthHelper, type ExchangeCallback } from './cc_auth_helper.ts'
import { platformItems } from './platform_data.ts'

/** Each has a host of its own. */
const questions = {
  services: {
    name: 'PSN baseUrl',
    host: 'psnAccountHost',
    path: '/asm/v1/apps/me/baseUrls/userProfile',
    field: 'url',
    missing: 'PSN getPsnBaseUrls returned no data',
  },
  profile: {
    name: 'PSN baseURL',
    host: 'psnUserInfoHost',
    path: '/vl/api/v1/s2s/users/me/info',
    field: 'onlineId',
    missing: 'PSN getProfileInfo returned no data',
  },
}

/** Asks PlayStation Network where the player's services are and by which name it knows the player. */
export class PS4AuthHelper extends CCAuthHelper {
  override setPlayerContextFromUrl(controller: Controller, address: string, callback: ExchangeCallback): void {
    const token = this.auth.ReadAndSaveAuthItem(address, platformItems.psn_access_token)
    controller.psn_access_token = decodeParameter(token)
    this.GetPSNBaseUrls(controller, callback)
  }

  /** The start doesn't wait for it: without the answers the friends list asks again. */
  override onRestored(controller: Controller): void {
    if (controller.psn_access_token) this.GetPSNBaseUrls(controller)
  }

  GetPSNBaseUrls(controller: Controller, callback: ExchangeCallback = () => {}): void {
    this.get(controller, 'services', callback, (userProfile) => {
      this.AddBaseUrl(controller, 'userProfile', userProfile)
      this.GetProfileInfo(controller, callback)
    })
  }

  AddBaseUrl(controller: Controller, service: 'userProfile', address: string): void {
    controller.psnUrls = { ...controller.psnUrls, [service]: address }
  }

  GetProfileInfo(controller: Controller, callback: ExchangeCallback = () => {}): void {
    this.get(controller, 'profile', callback, (onlineId) => {
      controller.psnOnlineId = onlineId
      callback()
    })
  }

  private get(
    controller: Controller,
    question: keyof typeof questions,
    callback: ExchangeCallback,
    use: (text: string) => void,
  ): void {
    const { psn_access_token } = controller
    if (!psn_access_token) {
      callback('PSN has no token to send')
      return
    }
    getRealmConfigAsync((_error, { sandboxId }) => {
      const { host, path, ...rest } = questions[question]
      // The realm's environment can be part of the host's name.
      const url = String(AppConfig[host]).replace('{sandboxId}', String(sandboxId)) + path
      const request = { url, headers: { Authorization: `Bearer ${psn_access_token}` } }
      this.ask(controller, { ...rest, request }, callback, use)
    })
  }
}
