/*
 * Shows the title of a course, the number of its learners and, where rating is possible, either a
 * link to the rating page or a note that the user has already rated. It keeps no state: what
 * appears follows from the course and `isFirstScore`.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { colors } from '@/core/style/colors'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Course } from '@/view/shared/lessonModel'
import { canStartLearning, isSeries } from '../courseOffer'

interface LessonTitleAndRatingProps {
  course: Course
  contentId: string
  /** Whether the user hasn't rated the course yet; undefined until the server has responded. */
  isFirstScore?: boolean
}

export function LessonTitleAndRating({ course, contentId, isFirstScore }: LessonTitleAndRatingProps) {
  // A missing count shows as 0. The cap starts above 1000: 1000 is shown as it is, 1001 as
  // "1000+".
  const buyNum = course.get('buyNum') ?? 0
  // `isFirstScore` has three states, so it's compared with undefined instead of being tested for
  // truth: false must still show the "rated" note. Until the answer is there, neither the note nor
  // the link appears, so the user never sees one turn into the other.
  const canRate = canStartLearning(course) && !isSeries(course) && isFirstScore !== undefined
  return (
    <View style={styles.facts}>
      <Text style={styles.title}>{course.get('title')}</Text>
      <View style={styles.row}>
        <SignedImage source={images.video.watch} style={styles.icon} />
        <Text style={styles.text}>
          <Text style={styles.count}>{buyNum > 1000 ? '1000+' : buyNum}</Text>人在学
        </Text>
        {canRate && <View style={styles.divider} />}
        {canRate && !isFirstScore && <Text style={styles.rated}>已评价</Text>}
        {canRate && isFirstScore && (
          <Pressable style={styles.row} onPress={() => page.go(withQuery('/lessonRate', { contentId }))}>
            <SignedImage source={pictures.rateIcon} style={styles.icon} />
            <Text style={styles.text}>评价课程</Text>
          </Pressable>
        )}
      </View>
    </View>
  )
}

/**
 * `row` is used for the whole line and for the link nested in it. Its minimum height keeps the
 * line equally tall with and without the link.
 */
const styles = StyleSheet.create({
  facts: { gap: rpx(12), padding: rpx(30), backgroundColor: '#fff' },
  title: { fontSize: rpx(38), lineHeight: rpx(54), fontWeight: 'bold', color: colors.black31 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: rpx(48) },
  icon: { width: rpx(32), height: rpx(32), marginRight: rpx(8) },
  text: { fontSize: rpx(26), color: colors.black31 },
  count: { color: colors.accent },
  divider: { width: 1, height: rpx(24), marginHorizontal: rpx(24), backgroundColor: colors.grayB },
  rated: { fontSize: rpx(26), color: '#999' },
})
