import { analyseModule } from '@/core/errors/analyseModule'
import { http } from '@/core/http/http'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import type { Session } from '@/core/session/session'
import { pushSdk } from '@/platform/push'
import { PLATFORM } from '@/platform/system'
import { ratePrompt } from './ratePrompt'

/** A notification that the user has opened. */
export interface PushPayload {
  /** "launch" for the one that started the app. */
  type?: string
  /** Names the notification, so that a second delivery is known. */
  thirdparty_id?: string
  /** Where a launch leads. */
  url?: string
  /** Where a notification leads that was opened while the app ran. */
  extra?: { thirdparty_id?: string; after_open?: string; url?: string }
}

const ALIAS_TYPE = 'clientId'

let lastId: string | undefined

function openLaunch(url?: string) {
  if (!url) return
  page.go(url)
  analyseModule.trackEventWithMap('enter_start', { page: url })
  if (url.includes('lesson')) {
    const contentId = String(location.getQueryArgv('contentId', url))
    analyseModule.trackEventWithMap('lesson_from_launch', { contentId })
  }
}

function openTapped({ thirdparty_id, after_open, url }: NonNullable<PushPayload['extra']>) {
  umessage.sendClickReport(thirdparty_id)
  if (after_open === 'go_rate') ratePrompt.showView()
  else if (after_open === 'go_exchange') page.openFromOutside('mall')
  else if (url?.trim()) page.openFromOutside(url)
}

/** Push notifications: what they open, and whom they reach. */
export const umessage = {
  /** Opens what a notification points to. It may come as JSON text, and more than once. */
  handleUserInfo(delivered: unknown) {
    try {
      const payload: PushPayload = typeof delivered === 'string' ? JSON.parse(delivered) : delivered
      if (lastId && payload.thirdparty_id === lastId) return
      lastId = payload.thirdparty_id
      if (payload.type === 'launch') openLaunch(payload.url)
      else openTapped(payload.extra ?? {})
    } catch (error) {
      console.warn(error)
    }
  },

  sendClickReport(appmsgId?: string) {
    if (appmsgId) http.post('/appmsg/setState', { appmsgId })
  },

  /** Tells the service that this device belongs to the logged-in user. */
  async registerClientToken() {
    return http.post('/appmsg/registerClientToken', {
      deviceType: PLATFORM,
      deviceToken: await pushSdk.getDeviceToken(),
    })
  },

  /** The callback runs whatever happens: a logout must go on without network. */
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

  /** Ties the device to the new user, or unties it from the one who has logged out. */
  followUser({ state, client }: Session, former: Session) {
    const formerId = former.client.get('clientId')
    if (state === 'member') {
      umessage.registerClientToken()
      umessage.setAlias(client.get('clientId'), ALIAS_TYPE)
    } else if (Number(formerId)) umessage.removeAlias(formerId, ALIAS_TYPE)
  },
}
