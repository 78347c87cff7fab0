import { analyseModule } from '@/core/errors/analyseModule'
import { http } from '@/core/http/http'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import type { Session } from '@/core/session/session'
import { pushSdk } from '@/platform/push'
import { PLATFORM_CODE } from '@/platform/system'
import { ratePrompt } from './ratePrompt'

/** Payload of a push notification that the user has tapped. */
export interface PushPayload {
  /** "launch" if the notification has launched the app. */
  type?: string
  /** Id of the notification, to recognize it if it's delivered again. */
  thirdparty_id?: string
  /** Address of the page to open if the notification has launched the app. */
  url?: string
  /** Page or prompt to open if the app was already running. */
  extra?: { thirdparty_id?: string; after_open?: string; url?: string }
}

const ALIAS_TYPE = 'clientId'

let lastNotificationId: string | undefined

function openLaunchNotification(url?: string) {
  if (!url) return
  page.go(url)
  analyseModule.trackEventWithMap('enter_start', { page: url })
  if (url.includes('lesson')) {
    const contentId = String(location.getQueryArgv('contentId', url))
    analyseModule.trackEventWithMap('lesson_from_launch', { contentId })
  }
}

function openNotification({ thirdparty_id, after_open, url }: NonNullable<PushPayload['extra']>) {
  umessage.sendClickReport(thirdparty_id)
  if (after_open === 'go_rate') ratePrompt.showView()
  else if (after_open === 'go_exchange') page.openFromOutside('mall')
  else if (url?.trim()) page.openFromOutside(url)
}

/** Opens push notifications, and registers the device so that the user can receive them. */
export const umessage = {
  /**
   * Called when the user taps a notification: opens its page. The payload may be a JSON string, and the same
   * notification may be delivered more than once.
   */
  handleUserInfo(delivered: unknown) {
    try {
      const payload: PushPayload = typeof delivered === 'string' ? JSON.parse(delivered) : delivered
      if (lastNotificationId && payload.thirdparty_id === lastNotificationId) return
      lastNotificationId = payload.thirdparty_id
      if (payload.type === 'launch') openLaunchNotification(payload.url)
      else openNotification(payload.extra ?? {})
    } catch (error) {
      console.warn(error)
    }
  },

  sendClickReport(appmsgId?: string) {
    if (appmsgId) http.post('/appmsg/setState', { appmsgId })
  },

  /** Tells the server that this device belongs to the logged-in user. */
  async registerClientToken() {
    return http.post('/appmsg/registerClientToken', {
      deviceType: PLATFORM_CODE,
      deviceToken: await pushSdk.getDeviceToken(),
    })
  },

  /** Called on logout. The callback runs even if the request fails: logging out must work offline, too. */
  async unregisterClientToken(callback?: () => void) {
    try {
      return await http.post('/appmsg/unregisterClientToken', { deviceToken: await pushSdk.getDeviceToken() })
    } catch (error) {
      console.warn(error)
    } finally {
      callback?.()
    }
  },

  setAlias: (id: number | string, type: string) => pushSdk.setAlias(`${id}_android`, type),
  removeAlias: (id: number | string, type: string) => pushSdk.removeAlias(`${id}_android`, type),

  /**
   * Called after a login or logout. The alias tells the push service which user's notifications this device receives.
   */
  handleUserChange({ state, client }: Session, former: Session) {
    const formerId = former.client.get('clientId')
    if (state === 'member') {
      umessage.registerClientToken()
      umessage.setAlias(client.get('clientId'), ALIAS_TYPE)
    } else if (formerId) umessage.removeAlias(formerId, ALIAS_TYPE)
  },
}
