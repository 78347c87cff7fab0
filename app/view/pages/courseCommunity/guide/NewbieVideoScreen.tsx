import { useEffect, useRef } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { AdSection } from '@/components/content/AdSection'
import { CourseSection } from '@/components/content/CourseSection'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { CourseVideoView } from '@/components/content/video/CourseVideoView'
import { usePinnedVideo } from '@/components/content/video/usePinnedVideo'
import { VIDEO_HEIGHT } from '@/components/content/video/useStickyVideo'
import { ShareHeader, type ShareHeaderHandle } from '@/components/ui/ShareHeader'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { NewbieVideoController } from './NewbieVideoController'

/** Height of the header without the phone's status bar. */
const HEADER_HEIGHT = 44

/**
 * Shows a video of the beginners' guide or the baking encyclopedia, with a description, recommended courses and an ad
 * below.
 */
export function NewbieVideoScreen(props: PageProps<NewbieVideoController>) {
  const { data: video, player, isFirst, recommendCourse, adData, action } = props
  const uri = video.get('uri')
  const image = video.get('image')
  const {
    isPinned,
    isControlHidden,
    scrollY,
    handleScroll,
    positionStyle,
    handleStateChange,
    handleControlsChange,
    unpin,
  } = usePinnedVideo()
  const header = useFadingHeader(scrollY, uri ? VIDEO_HEIGHT : 0, isPinned)

  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <Animated.ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: uri ? VIDEO_HEIGHT : HEADER_HEIGHT }}
          scrollEventThrottle={16}
          onScroll={handleScroll}
        >
          <Text style={styles.title}>{video.get('title')}</Text>
          <HtmlWebView
            html={video.get('introduces')?.first()?.get('introduce')}
            width={rpx(690)}
            replaceTagStyle={common.webViewReplaceTagStyle}
            style={styles.text}
          />
          <CourseSection courses={recommendCourse} />
          <AdSection data={adData} />
        </Animated.ScrollView>
        {uri ? (
          <Animated.View style={[styles.video, positionStyle]}>
            <CourseVideoView
              ref={player}
              source={{ uri, placeholder: image }}
              autoPlay={isFirst}
              // Unpin the video when it ends, so that it scrolls away with the page.
              onStateChange={({ state }) => (state === 'stop' ? unpin() : handleStateChange(state))}
              onControlShowStateChange={handleControlsChange}
            />
          </Animated.View>
        ) : null}
      </View>
      <ShareHeader
        ref={header}
        type="video"
        style={styles.header}
        onShare={() => ({ title: video.get('title'), desc: '', imgUrl: image })}
        onCollect={() => action('collect')}
        isCollected={Boolean(video.get('isCollect'))}
        controlHidden={isControlHidden}
      />
    </View>
  )
}

/**
 * Fades the header from transparent to an opaque white bar while the page scrolls past the video. Over a pinned video,
 * the header stays transparent.
 */
function useFadingHeader(scrollY: Animated.Value, scrollDistance: number, isPinned: boolean) {
  const header = useRef<ShareHeaderHandle>(null)
  useEffect(() => {
    const updateHeader = (offset: number) => {
      const progress = scrollDistance ? Math.min(Math.max(offset / scrollDistance, 0), 1) : 1
      header.current?.seekTo(isPinned ? 0 : progress)
    }
    const listener = scrollY.addListener(({ value }) => updateHeader(value))
    // Apply the current offset, too: the listener is only called for changes. `stopAnimation` is the only public method
    // that returns the value of an Animated.Value.
    scrollY.stopAnimation(updateHeader)
    return () => scrollY.removeListener(listener)
  }, [scrollY, scrollDistance, isPinned])
  return header
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { flex: 1, marginTop: common.topBarHeight, overflow: 'hidden' },
  video: { position: 'absolute', top: 0, left: 0 },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  title: {
    marginVertical: rpx(30),
    marginHorizontal: rpx(30),
    fontSize: rpx(40),
    lineHeight: rpx(56),
    fontWeight: 'bold',
    color: colors.black31,
  },
  text: { marginLeft: rpx(30) },
})
