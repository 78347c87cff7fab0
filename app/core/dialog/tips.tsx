import type { StyleProp, ViewStyle } from 'react-native'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import { Toast } from './Toast'
import { TopTip } from './TopTip'

/** The `zIndex` of tips: above alerts and panels. */
const TIP_Z_INDEX = 1
/** The `zIndex` of permission tips: above all other overlays. */
const PERMISSION_TIP_Z_INDEX = 999

function showTopTip(text: string, style?: StyleProp<ViewStyle>) {
  overlays.showView({ view: <TopTip text={text} style={style} />, withoutBg: true, zIndex: TIP_Z_INDEX })
}

export const openTopTip = (text: string) => showTopTip(text)
export const openErrorTopTip = (text: string) => showTopTip(text, { backgroundColor: common.color.themeColor })
export const openExceptionTopTip = (text: string) => showTopTip(text, { backgroundColor: 'rgba(248,178,29,1)' })

/** Explains a permission while the system asks for it. Returns the node id with which the caller closes the tip. */
export const openTopTipPermission = (text: string) =>
  overlays.showView({ view: <TopTip text={text} autoHideDisable />, withoutBg: true, zIndex: PERMISSION_TIP_Z_INDEX })

export function openToast(text: string) {
  overlays.showView({ view: <Toast text={text} />, withoutBg: true, zIndex: TIP_Z_INDEX })
}
