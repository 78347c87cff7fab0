import { LinearGradient } from 'expo-linear-gradient'
import type { List } from 'immutable'
import { useEffect, useRef, useState } from 'react'
import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { LoopPager, PAGE_WIDTH } from '@/components/ui/LoopPager'
import { analyseModule } from '@/core/errors/analyseModule'
import { getSizeFromUri } from '@/core/image/imageUrl'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { BannerDots } from './BannerDots'
import { PreviewImage } from './PreviewImage'

/** An immutable record. */
export interface BannerItem {
  get(member: 'image'): string
  get(member: 'link' | 'title'): string | undefined
}

interface BannerProps {
  itemsData: List<BannerItem>
  /** The width of the pictures. */
  width?: number
  /** Height by width of the pictures. The highest picture counts when absent. */
  scale?: number
  /** "paginationRight" also shows the titles. */
  type?: 'normal' | 'paginationRight'
  paginationHidden?: boolean
  /** Called with the link of a slide once it has been opened. */
  onPress?: (link: string) => void
  style?: StyleProp<ViewStyle>
  imageStyle?: StyleProp<ViewStyle>
  imageContainerStyle?: StyleProp<ViewStyle>
}

const USUAL_RATIO = 5 / 9
/** The first slide and what stands below it come first. */
const HEAD_START = 2000
const CAPTION_SHADE = ['transparent', 'rgba(0,0,0,0.2)', 'rgba(0,0,0,0.4)'] as const

function ratioOf(item: BannerItem) {
  const size = getSizeFromUri(item.get('image'))
  return size ? size.height / size.width : USUAL_RATIO
}

/** Pictures that follow each other by themselves. One with a link opens it, the others open the preview of all. */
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
  const ratio = scale ?? (count ? Math.max(...itemsData.map(ratioOf)) : USUAL_RATIO)

  // A browser would load the other slides only once they move into view.
  const [loading, setLoading] = useState<'lazy' | 'eager'>('lazy')
  useEffect(() => {
    const timer = setTimeout(() => setLoading('eager'), HEAD_START)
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
    const picture = { image: item.get('image'), width, scale, loading, style: [styles.rounded, imageStyle] }
    return (
      <View
        style={[
          styles.slide,
          styles.rounded,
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
          <LinearGradient colors={CAPTION_SHADE} pointerEvents="none" style={styles.caption}>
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
      <LoopPager count={count} renderPage={renderSlide} offset={offset} style={{ height: width * ratio }} />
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
