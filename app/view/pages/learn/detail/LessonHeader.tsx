import { StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { VIDEO_HEIGHT } from '@/components/content/video/useStickyVideo'
import { ScaleImage } from '@/core/image/ScaleImage'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import type { Course } from '@/view/shared/lessonModel'
import { ownsCourse } from '@/view/shared/ownership'
import { CourseServiceStrip } from '../CourseServiceStrip'
import { canStartLearning, isSeries } from '../courseOffer'
import { HomeworkStrip } from './HomeworkStrip'
import type { SharedLessonProps } from './LessonScreen'
import { LessonTitleAndRating } from './LessonTitleAndRating'
import { ParentSeriesLink } from './ParentSeriesLink'
import { RestTimer } from './RestTimer'

/** The top part of the course page. It scrolls with the page, unlike the bar `VideoShareHeader`. */
export function LessonHeader({ data: course, contentId, isFirstScore, goodDishs }: SharedLessonProps) {
  const hasSeries = Boolean(course.get('includedCourses')?.size)
  return (
    <>
      <CourseMedia course={course} />
      <LessonTitleAndRating course={course} contentId={contentId} isFirstScore={isFirstScore} />
      {isSeries(course) && !ownsCourse(course) && <RestTimer endTime={course.get('endTime')} />}
      {!canStartLearning(course) && <CourseServiceStrip />}
      {(!canStartLearning(course) || !hasSeries) && <View style={styles.gap} />}
      {hasSeries && <ParentSeriesLink course={course} />}
      {!isSeries(course) && <HomeworkStrip course={course} homework={goodDishs} />}
    </>
  )
}

const PICTURE_WIDTH = rpx(750)
const PICTURE_HEIGHT_RATIO = 0.56

/** Shows the pictures of the course. If there's a video, only leaves room for it: `LessonScreen` renders the video. */
function CourseMedia({ course }: { course: Course }) {
  const images = course.get('images')
  if (course.get('playURL2') || course.get('playURL')) return <View style={styles.video} />
  if (images.isEmpty())
    return <ScaleImage image={course.get('image')} width={PICTURE_WIDTH} scale={PICTURE_HEIGHT_RATIO} />
  return (
    <Banner
      itemsData={images}
      width={PICTURE_WIDTH}
      scale={PICTURE_HEIGHT_RATIO}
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
