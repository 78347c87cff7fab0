import { StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { VIDEO_HEIGHT } from '@/components/content/video/useVideoPlace'
import { ScaleImage } from '@/core/image/ScaleImage'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import type { Course } from '@/view/shared/lessonModel'
import { isOwned } from '@/view/shared/ownership'
import { CourseServiceStrip } from '../CourseServiceStrip'
import { isLearnable, isSeries } from '../courseOffer'
import { HomeworkStrip } from './HomeworkStrip'
import { IncludedSeries } from './IncludedSeries'
import { LessonFacts } from './LessonFacts'
import type { LessonProps } from './LessonScreen'
import { RestTimer } from './RestTimer'

/** The facts of a course, below its video or pictures. */
export function LessonHeader({ data: course, contentId, isFirstScore, goodDishs }: LessonProps) {
  const hasSeries = Boolean(course.get('includedCourses')?.size)
  return (
    <>
      <Media course={course} />
      <LessonFacts course={course} contentId={contentId} isFirstScore={isFirstScore} />
      {isSeries(course) && !isOwned(course) && <RestTimer endTime={course.get('endTime')} />}
      {!isLearnable(course) && <CourseServiceStrip />}
      {(!isLearnable(course) || !hasSeries) && <View style={styles.gap} />}
      {hasSeries && <IncludedSeries course={course} />}
      {!isSeries(course) && <HomeworkStrip course={course} homework={goodDishs} />}
    </>
  )
}

const WIDTH = rpx(750)
const PICTURE_SCALE = 0.56

/** The place of the video, which lies above the list, or the pictures of a course without one. */
function Media({ course }: { course: Course }) {
  const images = course.get('images')
  if (course.get('playURL2') || course.get('playURL')) return <View style={styles.video} />
  if (images.isEmpty()) return <ScaleImage image={course.get('image')} width={WIDTH} scale={PICTURE_SCALE} />
  return (
    <Banner
      itemsData={images}
      width={WIDTH}
      scale={PICTURE_SCALE}
      style={styles.banner}
      imageStyle={styles.square}
      imageContainerStyle={styles.square}
    />
  )
}

const styles = StyleSheet.create({
  video: { height: VIDEO_HEIGHT },
  banner: { marginTop: 0 },
  square: { borderRadius: 0 },
  gap: { height: rpx(20), backgroundColor: common.color.backgroundColor },
})
