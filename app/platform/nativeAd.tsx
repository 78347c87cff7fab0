import { requireNativeView, requireOptionalNativeModule } from 'expo'
import type { ComponentType } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

export interface NativeAdProps {
  /** A place of a fixed shape also names the size that it was designed in. */
  source: { appId: string; placementId: string; width?: number; height?: number }
  /** How large the ad's picture is drawn; it has its own shape without a height. */
  width: number
  height?: number
  style?: StyleProp<ViewStyle>
  /** The user has closed the ad. */
  onDismiss?: () => void
}

const SampleAd = ({ source, width, style, onDismiss }: NativeAdProps) => (
  <View style={[styles.ad, { width }, style]}>
    <Text style={styles.text}>广告 {source.placementId}</Text>
    <Pressable accessibilityLabel="关闭广告" hitSlop={10} style={styles.close} onPress={onDismiss}>
      <Text style={styles.text}>✕</Text>
    </Pressable>
  </View>
)

/** An ad of the ad network, or a stand-in where the phone's build lacks its module. */
export const NativeAd: ComponentType<NativeAdProps> = requireOptionalNativeModule('GDTModule')
  ? requireNativeView('GDTModule', 'NativeAd')
  : SampleAd

const styles = StyleSheet.create({
  ad: { minHeight: 80, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.grayA },
  text: { fontSize: 12, color: '#8d8d8d' },
  close: { position: 'absolute', top: 8, right: 10 },
})
