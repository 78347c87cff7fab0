import type { List } from 'immutable'
import { Pressable, StyleSheet, View } from 'react-native'
import type { Homework } from '@/components/content/homework'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { rpx } from '@/core/style/rpx'
import type { Course } from '@/view/shared/lessonModel'
import { isApplied } from '../courseOffer'

/** So many pictures fill a row; fewer are no recommendation. */
const COUNT = 4

/** What students have made in the course. */
export function HomeworkStrip({ course, homework }: { course: Course; homework: List<Homework> }) {
  if (homework.size < COUNT) return null
  const open = () =>
    page.go(
      withQuery('/dishRank', {
        contentId: course.get('educationCourseId'),
        title: course.get('title'),
        submitHidden: isApplied(course) ? undefined : true,
      }),
    )
  return (
    <View style={styles.strip}>
      <SectionTitle title="学员作品" moreTitle="查看更多" onPressMore={open} />
      <Pressable accessibilityLabel="学员作品" style={styles.row} onPress={open}>
        {homework.take(COUNT).map((one) => (
          <ScaleImage
            key={one.get('key')}
            image={one.get('dishImage') || one.get('coverImage')}
            width={rpx(165)}
            scale={1}
            style={styles.cover}
          />
        ))}
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { paddingBottom: rpx(30), backgroundColor: '#fff' },
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: rpx(24), marginHorizontal: rpx(30) },
  cover: { borderRadius: rpx(8) },
})
