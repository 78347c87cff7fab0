import { type ComponentProps, useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { type CourseVideoHandle, CourseVideoView } from '@/components/content/video/CourseVideoView'
import { stopPreMedia } from '@/components/content/video/stopPreMedia'
import type { VideoState } from '@/components/content/video/useVideo'
import { SignedImage } from '@/core/image/SignedImage'
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused'
import { rpx } from '@/core/style/rpx'
import type { GuideBlockEntryList } from './guideTypes'

interface VideoBlockProps {
  itemsData: GuideBlockEntryList
  /** Whether the first video starts automatically. */
  autoPlay: boolean
}

/**
 * Shows the videos of a block. While another screen covers the page, only their preview images are rendered. This stops
 * the videos, and they don't start automatically afterwards.
 */
export function VideoBlock({ itemsData, autoPlay }: VideoBlockProps) {
  const isInFront = useIsScreenFocused()
  const [wasCovered, setCovered] = useState(false)
  useEffect(() => {
    if (!isInFront) setCovered(true)
  }, [isInFront])

  return itemsData.map((item, index) => {
    const placeholder = item.get('image')
    if (!isInFront) return <SignedImage key={item.get('key')} source={{ uri: placeholder }} style={styles.poster} />
    return (
      <BlockVideo
        key={item.get('key')}
        source={{ uri: item.get('link') ?? '', placeholder }}
        autoPlay={autoPlay && !wasCovered && index === 0}
      />
    )
  })
}

/** When this video starts, it pauses the video that was playing before. */
function BlockVideo(props: ComponentProps<typeof CourseVideoView>) {
  const video = useRef<CourseVideoHandle>(null)
  const [self] = useState(() => ({ stop: () => video.current?.pause() }))
  const stopPrevious = ({ state }: { state: VideoState }) => {
    if (state === 'play') stopPreMedia(self)
  }
  return <CourseVideoView {...props} ref={video} onStateChange={stopPrevious} />
}

const styles = StyleSheet.create({ poster: { width: rpx(750), aspectRatio: 16 / 9 } })
