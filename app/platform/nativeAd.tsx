import { requireNativeView, requireOptionalNativeModule } from 'expo'
import type { ComponentType } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

export interface NativeAdProps {
  /**
   * Where the ad is placed, as registered at the ad network. `width` and `height` are the size that the ad was designed
   * in; they are set only for ads with a fixed aspect ratio.
   */
  source: { appId: string; placementId: string; width?: number; height?: number }
  /** Size of the ad on the screen. Without a height, the ad keeps its own aspect ratio. */
  width: number
  height?: number
  style?: StyleProp<ViewStyle>
  onDismiss?: () => void
}

const AdPlaceholder = ({ source, width, style, onDismiss }: NativeAdProps) => (
  <View style={[styles.ad, { width }, style]}>
    <Text style={styles.text}>广告 {source.placementId}</Text>
    <Pressable accessibilityLabel="关闭广告" hitSlop={10} style={styles.close} onPress={onDismiss}>
      <Text style={styles.text}>✕</Text>
    </Pressable>
  </View>
)

/** Shows an ad from the ad network, or a placeholder in builds without the native module. */
export const NativeAd: ComponentType<NativeAdProps> = requireOptionalNativeModule('GDTModule')
  ? requireNativeView('GDTModule', 'NativeAd')
  : AdPlaceholder

const styles = StyleSheet.create({
  ad: { minHeight: 80, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.grayA },
  text: { fontSize: 12, color: '#8d8d8d' },
  close: { position: 'absolute', top: 8, right: 10 },
})
