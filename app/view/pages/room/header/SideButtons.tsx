import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { settings } from '@/core/settings'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'

interface SideButtonsProps {
  toTop(): void
  toBottom(): void
}

/** The messages leave this space free at the right edge of the screen, so that the buttons don't cover them. */
export const SIDE_BUTTONS_WIDTH = 45

export const SideButtons = ({ toTop, toBottom }: SideButtonsProps) => (
  <View style={styles.column}>
    <TouchableOpacity style={styles.button} onPress={() => page.showView(<SupportContactPopup />)}>
      <Text style={styles.white}>反馈</Text>
    </TouchableOpacity>
    <TouchableOpacity accessibilityLabel="到顶部" style={styles.button} onPress={toTop}>
      <SignedImage source={pictures.upIcon} tintColor="#fff" style={styles.icon} />
    </TouchableOpacity>
    <TouchableOpacity accessibilityLabel="到底部" style={styles.button} onPress={toBottom}>
      <SignedImage source={pictures.upIcon} tintColor="#fff" style={[styles.icon, styles.down]} />
    </TouchableOpacity>
  </View>
)

const SupportContactPopup = ({ _viewNode }: OverlayProps) => (
  <CenterOverlay style={styles.popup} _viewNode={_viewNode}>
    <SignedImage source={pictures.emailIcon} style={styles.picture} />
    <Text>{'内容出错了 T.T～   联系小编吧'}</Text>
    <Text style={styles.contact}>{settings.supportContact}</Text>
    <TouchableOpacity accessibilityLabel="关闭" style={styles.close} onPress={() => page.hideView(_viewNode)}>
      <SignedImage source={images.new.x} style={styles.icon} />
    </TouchableOpacity>
  </CenterOverlay>
)

const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    right: 0,
    bottom: 110,
    width: SIDE_BUTTONS_WIDTH,
    height: 135,
    borderTopLeftRadius: 6,
    borderBottomLeftRadius: 6,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  white: { fontSize: 13, color: '#fff' },
  icon: { width: 20, height: 20 },
  down: { transform: [{ rotate: '180deg' }] },
  popup: { width: common.size.width - 100, alignItems: 'center', gap: 12, padding: 30 },
  picture: { width: 48, height: 48 },
  contact: { fontWeight: 'bold' },
  close: { position: 'absolute', top: 5, right: 5, padding: 8 },
})
