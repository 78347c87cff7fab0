import { Image } from 'expo-image'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { dialog } from '@/core/panel/dialog'
import type { ShareOtherButton } from '@/core/panel/SharePanel'
import { shareSDK } from '@/core/share/shareSDK'
import { pictures } from '@/core/style/pictures'

interface ShareButtonsProps {
  /** Extra buttons in the share panel. */
  others?: readonly ShareOtherButton[]
  /** Called before each share. Pages set the content to share here. */
  beforeShare?: () => unknown
  wxButtonHidden?: boolean
  style?: StyleProp<ViewStyle>
  buttonStyle?: StyleProp<ViewStyle>
}

/** Buttons for the navigation bar that share a page: one for WeChat, and one that opens the share panel. */
export function ShareButtons({ others, beforeShare, wxButtonHidden, style, buttonStyle }: ShareButtonsProps) {
  const button = (label: string, icon: number, share: () => void) => (
    <Pressable
      accessibilityLabel={label}
      style={[styles.button, buttonStyle]}
      onPress={async () => {
        await beforeShare?.()
        share()
      }}
    >
      <Image source={icon} style={styles.icon} />
    </Pressable>
  )
  return (
    <View style={[styles.row, style]}>
      {!wxButtonHidden && button('微信', pictures.naviWxShareIcon, () => shareSDK.share('wechat', 'program'))}
      {button('分享', pictures.naviOtherShareIcon, () => dialog.openShare(others))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  button: { height: 44, paddingRight: 24, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 27, height: 27 },
})
