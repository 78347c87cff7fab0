import { useEffect, useRef } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { AdSection } from '@/components/content/AdSection'
import { CourseSection } from '@/components/content/CourseSection'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { CourseVideoView } from '@/components/content/video/CourseVideoView'
import { usePinnedVideo } from '@/components/content/video/usePinnedVideo'
import { VIDEO_HEIGHT } from '@/components/content/video/useVideoPlace'
import { ShareHeader, type ShareHeaderHandle } from '@/components/ui/ShareHeader'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { isMarked } from '@/core/util/isMarked'
import type { NewbieVideoController } from './NewbieVideoController'

/** Below the phone's status bar. */
const HEADER_HEIGHT = 44

/** A video, and below it what there is to read about it. */
export function NewbieVideoScreen(props: PageProps<NewbieVideoController>) {
  const { data: video, player, isFirst, recommendCourse, adData, action } = props
  const uri = video.get('uri')
  const image = video.get('image')
  const { isPinned, isControlHidden, scrollY, follow, place, followState, followControls, rest } = usePinnedVideo()
  const header = useFadingHeader(scrollY, uri ? VIDEO_HEIGHT : 0, isPinned)

  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <Animated.ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: uri ? VIDEO_HEIGHT : HEADER_HEIGHT }}
          scrollEventThrottle={16}
          onScroll={follow}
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
          <Animated.View style={[styles.video, place]}>
            <CourseVideoView
              ref={player}
              source={{ uri, placeholder: image }}
              autoPlay={isFirst}
              // At its end nobody watches it any more.
              onStateChange={({ state }) => (state === 'stop' ? rest() : followState(state))}
              onControlShowStateChange={followControls}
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
        isCollected={isMarked(video.get('isCollect'))}
        controlHidden={isControlHidden}
      />
    </View>
  )
}

/** The header is a white bar once the page has scrolled so far, but never over a video that stays. */
function useFadingHeader(scrollY: Animated.Value, way: number, isPinned: boolean) {
  const header = useRef<ShareHeaderHandle>(null)
  useEffect(() => {
    const fade = (offset: number) => {
      const progress = way ? Math.min(Math.max(offset / way, 0), 1) : 1
      header.current?.seekTo(isPinned ? 0 : progress)
    }
    const listener = scrollY.addListener(({ value }) => fade(value))
    // The one way to read it now.
    scrollY.stopAnimation(fade)
    return () => scrollY.removeListener(listener)
  }, [scrollY, way, isPinned])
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
