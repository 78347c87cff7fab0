import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { settings } from '@/core/settings'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import { NativeAd } from '@/platform/nativeAd'
import type { AdHubItem } from './adHubModel'

export interface AdSlotProps {
  /** The place's record, or its `content`, `type`, `width` and `height` joined by "&". */
  data: Immutable<AdHubItem> | string
  /** Else that of `style`, else the screen's. */
  width?: number
  style?: StyleProp<ViewStyle>
  /** The user has closed the ad. */
  onDismiss?: () => void
}

/** What the ad network writes below a picture of a fixed shape. */
const CAPTION_HEIGHT = rpx(150)

function read(data: AdSlotProps['data']): Omit<AdHubItem, 'image'> & { image?: string } {
  if (typeof data !== 'string') return data.toJS() as AdHubItem
  const [content, ...numbers] = data.split('&')
  const [type, width, height] = numbers.map((number) => Number.parseInt(number, 10))
  return { content, type, width, height }
}

/** One advertisement: of the ad network, or a picture of our own that opens a page. */
export function AdSlot({ data, width: givenWidth, style, onDismiss }: AdSlotProps) {
  const { content, type, width, height, image } = read(data)
  const styleWidth = StyleSheet.flatten(style)?.width
  const shownWidth = givenWidth ?? (typeof styleWidth === 'number' ? styleWidth : common.size.width)
  const place = { appId: settings.gdtAppId, placementId: content }

  switch (type) {
    case 3:
      return <NativeAd source={place} width={shownWidth} style={style} onDismiss={onDismiss} />
    case 4: {
      const shownHeight = width && height ? (shownWidth * height) / width : shownWidth
      return (
        <NativeAd
          source={{ ...place, width, height }}
          width={shownWidth}
          height={shownHeight}
          style={[{ width: shownWidth, height: shownHeight + CAPTION_HEIGHT }, style]}
          onDismiss={onDismiss}
        />
      )
    }
    case 8:
      return (
        <Pressable accessibilityLabel="广告" onPress={() => page.go(content)}>
          <ScaleImage image={image} width={shownWidth} style={[styles.banner, style]} />
        </Pressable>
      )
    default:
      return <View />
  }
}

const styles = StyleSheet.create({ banner: { borderRadius: rpx(8) } })
