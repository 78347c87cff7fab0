import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { CourseVideoView } from '@/components/content/video/CourseVideoView'
import { SignedImage } from '@/core/image/SignedImage'
import { useIsInFront } from '@/core/navigation/useIsInFront'
import { rpx } from '@/core/style/rpx'
import type { GuideEntries } from './guideTypes'

interface VideoBlockProps {
  itemsData: GuideEntries
  /** The first video begins by itself. */
  autoPlay: boolean
}

/** Videos that end when another screen covers the page. */
export function VideoBlock({ itemsData, autoPlay }: VideoBlockProps) {
  const isInFront = useIsInFront()
  const [wasCovered, setCovered] = useState(false)
  useEffect(() => {
    if (!isInFront) setCovered(true)
  }, [isInFront])

  return itemsData.map((item, index) => {
    const placeholder = item.get('image')
    if (!isInFront) return <SignedImage key={item.get('key')} source={{ uri: placeholder }} style={styles.poster} />
    return (
      <CourseVideoView
        key={item.get('key')}
        source={{ uri: item.get('link') ?? '', placeholder }}
        autoPlay={autoPlay && !wasCovered && index === 0}
      />
    )
  })
}

const styles = StyleSheet.create({ poster: { width: rpx(750), aspectRatio: 16 / 9 } })
