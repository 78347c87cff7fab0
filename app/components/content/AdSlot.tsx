import { useState } from 'react'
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
  /** The ad's record, or its `content`, `type`, `width` and `height` joined by "&", e.g. "12345&4&600&300". */
  data: Immutable<AdHubItem> | string
  /** Defaults to the width in `style`, or to the screen's width if `style` has none. */
  width?: number
  style?: StyleProp<ViewStyle>
  onDismiss?: () => void
}

/** Height of the caption that the ad network adds below ads with a fixed aspect ratio (type 4). */
const CAPTION_HEIGHT = rpx(150)

function parseAdData(data: AdSlotProps['data']): Omit<AdHubItem, 'image'> & { image?: string } {
  if (typeof data !== 'string') return data.toJS() as AdHubItem
  const [content, ...numbers] = data.split('&')
  const [type, width, height] = numbers.map((number) => Number.parseInt(number, 10))
  return { content, type, width, height }
}

/** An advertisement: either from the ad network, or a banner from our own server that opens a page of the app. */
export function AdSlot({ data, width: givenWidth, style, onDismiss }: AdSlotProps) {
  const [isClosed, setClosed] = useState(false)
  const { content, type, width, height, image } = parseAdData(data)
  const styleWidth = StyleSheet.flatten(style)?.width
  const shownWidth = givenWidth ?? (typeof styleWidth === 'number' ? styleWidth : common.size.width)
  const placement = { appId: settings.gdtAppId, placementId: content }
  const close = () => {
    setClosed(true)
    onDismiss?.()
  }

  if (isClosed) return null
  switch (type) {
    case 3:
      return <NativeAd source={placement} width={shownWidth} style={style} onDismiss={close} />
    case 4: {
      const shownHeight = width && height ? (shownWidth * height) / width : shownWidth
      return (
        <NativeAd
          source={{ ...placement, width, height }}
          width={shownWidth}
          height={shownHeight}
          style={[{ width: shownWidth, height: shownHeight + CAPTION_HEIGHT }, style]}
          onDismiss={close}
        />
      )
    }
    case 8:
      return (
        <Pressable accessibilityLabel="广告" onPress={() => page.go(content)}>
          <ScaleImage
            image={image}
            width={shownWidth}
            style={[shownWidth < common.size.width && styles.banner, style]}
          />
        </Pressable>
      )
    default:
      return <View />
  }
}

const styles = StyleSheet.create({ banner: { borderRadius: rpx(8) } })
