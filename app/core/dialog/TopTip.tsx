import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useFadeOut } from './useFadeOut'

export interface TopTipProps extends OverlayProps {
  text: string
  /** Style of the strip behind the text box, for example the background color of an error. */
  style?: StyleProp<ViewStyle>
  /** Keeps the tip open until the caller closes it, instead of fading out. */
  autoHideDisable?: boolean
  /** Called when the tip has faded out, instead of closing its overlay. */
  onHide?: () => void
}

export function TopTip({ text, style, autoHideDisable, onHide, _viewNode }: TopTipProps) {
  const opacity = useFadeOut(onHide ?? (() => overlays.hideView(_viewNode)), autoHideDisable)
  return (
    <View style={[styles.band, style]} pointerEvents="none">
      <Animated.View style={[styles.box, { opacity }]}>
        <Text style={styles.text}>{text}</Text>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    top: 44 + rpx(100),
    left: rpx(40),
    right: rpx(40),
    alignItems: 'center',
    borderRadius: rpx(8),
  },
  box: {
    paddingHorizontal: rpx(40),
    paddingVertical: rpx(15),
    borderRadius: rpx(8),
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  text: { color: '#fff', fontSize: rpx(28), lineHeight: rpx(40), textAlign: 'center' },
})
