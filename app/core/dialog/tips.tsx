import type { StyleProp, ViewStyle } from 'react-native'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import { Toast } from './Toast'
import { TopTip } from './TopTip'

/** Above alerts and panels. */
const TIP_LEVEL = 1
/** Above everything that an overlay can cover. */
const PERMISSION_LEVEL = 999

function showTopTip(text: string, style?: StyleProp<ViewStyle>) {
  overlays.showView({ view: <TopTip text={text} style={style} />, withoutBg: true, zIndex: TIP_LEVEL })
}

export const openTopTip = (text: string) => showTopTip(text)
export const openErrorTopTip = (text: string) => showTopTip(text, { backgroundColor: common.color.themeColor })
export const openExceptionTopTip = (text: string) => showTopTip(text, { backgroundColor: 'rgba(248,178,29,1)' })

/** Stays while the system asks for a permission: the caller closes it by the node id that this returns. */
export const openTopTipPermission = (text: string) =>
  overlays.showView({ view: <TopTip text={text} autoHideDisable />, withoutBg: true, zIndex: PERMISSION_LEVEL })

export function openToast(text: string) {
  overlays.showView({ view: <Toast text={text} />, withoutBg: true, zIndex: TIP_LEVEL })
}
