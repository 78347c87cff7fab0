import { AppState } from 'react-native'
import { deviceUtil } from '@/core/device/deviceUtil'
import { AlertView } from '@/core/dialog/AlertView'
import { http } from '@/core/http/http'
import { sendToServer } from '@/core/http/requests'
import { promptQueue } from '@/core/overlay/promptQueue'
import { page } from '@/core/page/page'
import { settings } from '@/core/settings'
import { jsonStorage } from '@/core/util/jsonStorage'
import { links } from '@/platform/links'

const ANDROID_STORE_URL = `market://details?id=${settings.packageId}`

/** Whether the user has gone to the app store to rate the app, and gets the reward when they return. */
let isRewardPending = false

const claimReward = async () => sendToServer.get('/rate/drawPoint', { version: await deviceUtil.getVersion() })

AppState.addEventListener('change', (state) => {
  if (state !== 'active' || !isRewardPending) return
  isRewardPending = false
  claimReward()
})

function renderRatePrompt(version: string) {
  const accept = () => {
    ratePrompt.openAppstore()
    http.get('/rate/accept', { version })
  }
  const reject = () => http.get('/rate/reject', { version })
  const complain = () => {
    page.go('account/feedback')
    reject()
  }
  return (
    <AlertView
      mode="alertVertical"
      title="评价Panquo"
      text="感谢你陪伴Panquo成长，给Panquo好评，我们会努力做到更好！"
      buttons={[
        { text: '完成评价+50Mulbo', onPress: accept },
        { text: '我要吐槽', onPress: complain },
        { text: '下次再说', onPress: reject },
      ]}
    />
  )
}

/** Asks the user to rate the app in the app store, for some of the app's reward points. */
export const ratePrompt = {
  /** If the server allows it, shows the prompt as soon as the screen with this key is focused. */
  async rate(screen?: string) {
    const version = await deviceUtil.getVersion()
    const { code, data } = await http.get('/rate/canRate', { version })
    if (code === 0 && data) promptQueue.add(screen, () => renderRatePrompt(version))
  },

  /** Called when the user taps a notification that asks for a rating. */
  async showView() {
    page.showView(renderRatePrompt(await deviceUtil.getVersion()))
  },

  /**
   * Counts the calls with this key, separately for each app version. When the count reaches `times`, shows the prompt
   * if the server allows it.
   */
  async showViewWithCount(key: string, times: number, screen?: string) {
    const stored = await jsonStorage.get<{ version: string; count: number }>(key)
    const version = await deviceUtil.getVersion()
    const count = stored?.version === version ? Number(stored.count) + 1 : 1
    if (count === times) ratePrompt.rate(screen)
    await jsonStorage.set(key, { version, count })
  },

  /** Opens the app's page in the app store. The user gets the reward when they return, unless `noDraw` is set. */
  async openAppstore(noDraw?: boolean) {
    if (!(await links.canOpen(ANDROID_STORE_URL))) return
    links.open(ANDROID_STORE_URL)
    if (!noDraw) isRewardPending = true
  },
}
