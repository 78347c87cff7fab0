import { StyleSheet, TouchableOpacity } from 'react-native'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'

const MERGE_NOTICE =
  '预计合并会在24小时之内完成，期间出现关注数，等级，Mulbo数目不对等问题，合并完成后就会恢复正常现象。'

/**
 * Tells the user that a QQ or WeChat login was bound. If another account used this login, the two accounts are merged:
 * the dialog says that this takes up to 24 hours.
 */
export const BindSuccessDialog = ({ _viewNode }: OverlayProps) => (
  <CenterOverlay _viewNode={_viewNode} style={styles.box}>
    <Text style={styles.title}>绑定成功</Text>
    <Text style={styles.notice}>{MERGE_NOTICE}</Text>
    <Text style={styles.hint}>帐号绑定后，可用手机帐号或第三方帐号进行登录</Text>
    <TouchableOpacity style={styles.button} onPress={() => overlays.hideView(_viewNode)}>
      <Text style={styles.label}>我知道了</Text>
    </TouchableOpacity>
  </CenterOverlay>
)

const { width } = common.size

const styles = StyleSheet.create({
  box: { width: width - (width < 375 ? 40 : 90), borderRadius: 10, alignItems: 'center' },
  title: { marginVertical: 20, fontSize: 16, fontWeight: 'bold', color: common.color.defaultFontColor },
  notice: { marginHorizontal: 20, fontSize: 14, lineHeight: 21, textAlign: 'center', color: common.color.themeColor },
  hint: {
    marginHorizontal: 8,
    marginVertical: 15,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
    color: common.color.lightgrayFontColor,
  },
  button: {
    alignSelf: 'stretch',
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: common.color.lightgrayBorderColor,
  },
  label: { fontSize: 16, fontWeight: 'bold', color: common.color.blueColor },
})
