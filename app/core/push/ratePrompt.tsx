import { AppState } from 'react-native'
import { deviceUtil } from '@/core/device/deviceUtil'
import { AlertView } from '@/core/dialog/AlertView'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { prompts } from '@/core/overlay/prompts'
import { page } from '@/core/page/page'
import { settings } from '@/core/settings'
import { storedJson } from '@/core/util/storedJson'
import { links } from '@/platform/links'

const STORE_PAGE = `market://details?id=${settings.packageId}`

/** The user has gone to the store and is rewarded on return. */
let isRewardPending = false

const drawReward = async () => tell.get('/rate/drawPoint', { version: await deviceUtil.getVersion() })

AppState.addEventListener('change', (state) => {
  if (state !== 'active' || !isRewardPending) return
  isRewardPending = false
  drawReward()
})

function draw(version: string) {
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

/** Invites the user to rate the app in the store. */
export const ratePrompt = {
  /** Shows the prompt in front of the screen with the key, when the service allows it. */
  async rate(screen?: string) {
    const version = await deviceUtil.getVersion()
    const { code, data } = await http.get('/rate/canRate', { version })
    if (code === 0 && data) prompts.add(screen, () => draw(version))
  },

  /** For who has tapped a notification that asks for it. */
  async showView() {
    page.showView(draw(await deviceUtil.getVersion()))
  },

  /** Counts the calls of each app version under the key; the one with this number may bring the prompt. */
  async showViewWithCount(key: string, times: number, screen?: string) {
    const stored = await storedJson.get<{ version: string; count: number }>(key)
    const version = await deviceUtil.getVersion()
    const count = stored?.version === version ? Number(stored.count) + 1 : 1
    if (count === times) ratePrompt.rate(screen)
    await storedJson.set(key, { version, count })
  },

  /** Opens the app's page in the store. The user is rewarded on return unless `noDraw`. */
  async openAppstore(noDraw?: boolean) {
    if (!(await links.canOpen(STORE_PAGE))) return
    links.open(STORE_PAGE)
    if (!noDraw) isRewardPending = true
  },
}
