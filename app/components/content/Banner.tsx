import { LinearGradient } from 'expo-linear-gradient'
import type { List } from 'immutable'
import { useEffect, useRef, useState } from 'react'
import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Carousel, PAGE_WIDTH } from '@/components/ui/Carousel'
import { analyseModule } from '@/core/errors/analyseModule'
import { getSizeFromUri } from '@/core/image/imageUrl'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { BannerDots } from './BannerDots'
import { PreviewImage } from './PreviewImage'

/** A slide of the banner. Any Immutable.js record with these fields can be used. */
export interface BannerItem {
  get(member: 'image'): string
  get(member: 'link' | 'title'): string | undefined
}

interface BannerProps {
  itemsData: List<BannerItem>
  /** Width of the pictures. The slides themselves are as wide as the screen. */
  width?: number
  /** Height of the pictures divided by their width. Defaults to the ratio of the tallest picture. */
  scale?: number
  /** "paginationRight" moves the dots to the bottom right corner and shows the title of each slide. */
  type?: 'normal' | 'paginationRight'
  paginationHidden?: boolean
  /** Called with the link of a slide after the link has been opened. */
  onPress?: (link: string) => void
  style?: StyleProp<ViewStyle>
  imageStyle?: StyleProp<ViewStyle>
  imageContainerStyle?: StyleProp<ViewStyle>
}

const DEFAULT_HEIGHT_RATIO = 5 / 9
/** Milliseconds before the hidden slides load, so that the visible part of the page can load first. */
const EAGER_LOAD_DELAY_MS = 2000
const CAPTION_GRADIENT = ['transparent', 'rgba(0,0,0,0.2)', 'rgba(0,0,0,0.4)'] as const

function getHeightRatio(item: BannerItem) {
  const size = getSizeFromUri(item.get('image'))
  return size ? size.height / size.width : DEFAULT_HEIGHT_RATIO
}

/**
 * A carousel of pictures that advances automatically. Pressing a slide opens its link, or a full-screen preview of all
 * pictures if the slide has no link.
 */
export function Banner({
  itemsData,
  width = rpx(670),
  scale,
  type = 'normal',
  paginationHidden,
  onPress,
  style,
  imageStyle,
  imageContainerStyle,
}: BannerProps) {
  const offset = useRef(new Animated.Value(PAGE_WIDTH)).current
  const count = itemsData.size
  // Pictures as wide as the screen have square corners.
  const cornerStyle = width < PAGE_WIDTH && styles.rounded
  const ratio = scale ?? (count ? Math.max(...itemsData.map(getHeightRatio)) : DEFAULT_HEIGHT_RATIO)

  // Switch to "eager" after a moment: with "lazy", browsers load a slide only when it moves into view, so users would
  // see it empty at first.
  const [loading, setLoading] = useState<'lazy' | 'eager'>('lazy')
  useEffect(() => {
    const timer = setTimeout(() => setLoading('eager'), EAGER_LOAD_DELAY_MS)
    return () => clearTimeout(timer)
  }, [])

  const open = (link: string) => {
    const from = page.getCurrentUrl()
    page.go(link)
    analyseModule.trackEventWithMap('click_banner', { page: from })
    onPress?.(link)
  }

  const renderSlide = (index: number) => {
    const item = itemsData.get(index) as BannerItem
    const link = item.get('link')
    const title = item.get('title')
    const picture = { image: item.get('image'), width, scale, loading, style: [cornerStyle, imageStyle] }
    return (
      <View
        style={[
          styles.slide,
          cornerStyle,
          { width },
          scale !== undefined && { height: width * scale },
          imageContainerStyle,
        ]}
      >
        {link ? (
          <Pressable accessibilityLabel={title || `图片${index + 1}`} onPress={() => open(link)}>
            <ScaleImage {...picture} />
          </Pressable>
        ) : (
          <PreviewImage {...picture} index={index} totalImages={itemsData} watermark={type === 'normal'} />
        )}
        {type === 'paginationRight' && !!title && (
          <LinearGradient colors={CAPTION_GRADIENT} pointerEvents="none" style={styles.caption}>
            <Text numberOfLines={1} style={[styles.title, { maxWidth: rpx(618 - 16 * count) }]}>
              {title}
            </Text>
          </LinearGradient>
        )}
      </View>
    )
  }

  return (
    <View style={[styles.banner, style]}>
      <Carousel count={count} renderPage={renderSlide} offset={offset} style={{ height: width * ratio }} />
      {!paginationHidden && count > 1 && <BannerDots type={type} count={count} offset={offset} width={width} />}
    </View>
  )
}

const styles = StyleSheet.create({
  banner: { marginTop: rpx(20) },
  slide: { flexGrow: 1, alignSelf: 'center', overflow: 'hidden' },
  rounded: { borderRadius: rpx(4) },
  caption: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: rpx(75),
    paddingHorizontal: rpx(24),
    paddingTop: rpx(29),
    justifyContent: 'center',
    borderBottomLeftRadius: rpx(8),
    borderBottomRightRadius: rpx(8),
  },
  title: { fontSize: rpx(28), fontWeight: 'bold', color: '#fff' },
})
