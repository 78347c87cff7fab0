/*
 * Lays out the loaded course page and links its moving parts. `useTrailer` supplies `scrollY`; the
 * list writes its scroll offset into it, and `useLessonTabs` and `useIsScrolledPast` read it to
 * decide when the tabs stick and whether the bottom bar may appear. The hooks must therefore run
 * in this order: trailer first, then the tabs, which need to know whether the video is pinned.
 */
import { useRef } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { CourseVideoView } from '@/components/content/video/CourseVideoView'
import { VIDEO_HEIGHT } from '@/components/content/video/useStickyVideo'
import { VideoShareHeader } from '@/components/content/video/VideoShareHeader'
import { useIsScrolledPast } from '@/components/ui/useIsScrolledPast'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { dialog } from '@/core/panel/dialog'
import { shareSDK } from '@/core/share/shareSDK'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { ownsCourse } from '@/view/shared/ownership'
import { canStartLearning, isSeries } from '../courseOffer'
import { BuyBar } from './BuyBar'
import { InviteFriendsNotice } from './InviteFriendsNotice'
import type { LessonController } from './LessonController'
import { LessonPageContent } from './LessonPageContent'
import { LESSON_TABS_HEIGHT, LessonTabs } from './LessonTabs'
import { useLessonTabs } from './useLessonTabs'
import { useTrailer } from './useTrailer'

/**
 * Props that the screen passes on to the parts of the course page. Only add props that stay the same while the user
 * scrolls: otherwise the long list would re-render all the time.
 */
export type SharedLessonProps = Pick<
  PageProps<LessonController>,
  'data' | 'contentId' | 'isFirstScore' | 'goodDishs' | 'allLesson' | 'teacherLesson' | 'action'
>

/** Height of the header without the status bar. */
const NAV_BAR_HEIGHT = 44

/** The course page once the course is loaded: a list, with the header, the video and the bottom bar on top of it. */
export function LessonScreen(props: PageProps<LessonController>) {
  const { data: course, contentId, isFirstScore, goodDishs, allLesson, teacherLesson, action } = props
  const { isNewbie, isBarHidden } = props
  // This object is new on each render, but it's spread into the props below, so the memoized list
  // compares the single values and can skip rendering. Passed as one prop, it would defeat the
  // memo.
  const content = { data: course, contentId, isFirstScore, goodDishs, allLesson, teacherLesson, action }
  const trailer = useTrailer(course, contentId)
  const { isPinned, scrollY, progress, positionStyle } = trailer
  // The tabs stick below whatever covers the top: the video while it's pinned, otherwise the
  // navigation bar.
  const tabs = useLessonTabs(content, scrollY, isPinned ? VIDEO_HEIGHT : NAV_BAR_HEIGHT)
  const hasSeenVideo = useRef(false)
  // Once true, this stays true, so the bar doesn't vanish when the user scrolls back up. The hook
  // has to stand on the left of `||`: on the right, it would be skipped after the first hit, which
  // breaks the rule that hooks run on every render.
  hasSeenVideo.current = useIsScrolledPast(scrollY, VIDEO_HEIGHT) || hasSeenVideo.current

  const share = () => {
    // `||` rather than `??`, so that an empty share text also falls back to the course's own. The
    // config is set before the panel opens.
    shareSDK.setConfig({
      title: course.get('shareTitle') || course.get('title'),
      desc: course.get('shareDescription') || course.get('summary'),
      imgUrl: course.get('shareImage') || course.get('image'),
      contentId: course.get('contentId'),
    })
    dialog.openShare([{ type: 'clip' }])
  }

  // For these users the bar waits until they have scrolled past the video, then slides in. For
  // others it's there from the start.
  const showsBarAfterVideo = isNewbie && !canStartLearning(course)
  // An owned series has no bar, while an owned single course keeps it.
  const hasBar = !isBarHidden && !(isSeries(course) && ownsCourse(course))
  return (
    <>
      <View style={styles.content}>
        <LazyNavContainer>
          <LessonPageContent {...content} {...tabs.bar} {...tabs.list} scrollY={scrollY} />
        </LazyNavContainer>
        {trailer.uri && (
          <Animated.View style={[styles.video, positionStyle]}>
            {trailer.isPlayerShown ? (
              <CourseVideoView {...trailer.player} />
            ) : (
              <SignedImage source={{ uri: course.get('image') }} style={styles.poster} />
            )}
          </Animated.View>
        )}
        {tabs.isStuck && (
          <View style={[styles.tabs, { top: tabs.top }]}>
            <LessonTabs {...tabs.bar} />
          </View>
        )}
      </View>
      <VideoShareHeader progress={progress} controlHidden={trailer.isControlHidden} onShare={share} />
      {hasBar && (hasSeenVideo.current || !showsBarAfterVideo) && <BuyBar {...content} slidesIn={showsBarAfterVideo} />}
      <InviteFriendsNotice course={course} />
    </>
  )
}

/**
 * The video and the stuck tabs are positioned within `content`, so their `top` counts from below
 * the top bar. `overflow` clips whatever leaves that box.
 */
const styles = StyleSheet.create({
  content: { flex: 1, marginTop: common.topBarHeight, overflow: 'hidden' },
  video: { position: 'absolute', top: 0, left: 0 },
  poster: { width: rpx(750), height: VIDEO_HEIGHT },
  tabs: { position: 'absolute', left: 0, right: 0, height: LESSON_TABS_HEIGHT },
})
