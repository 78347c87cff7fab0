import { StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { CourseStrip } from '@/components/content/CourseStrip'
import { createCourseClickTracker } from '@/components/content/createCourseClickTracker'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { rpx } from '@/core/style/rpx'
import type { IndexBlock } from './universityIndexModel'

const BANNER_BLOCK_TYPE = 1

/** A block on the school's start page: banners, or some courses of a category. */
export function UniversitySection({ block }: { block: IndexBlock }) {
  if (block.get('style') === BANNER_BLOCK_TYPE) {
    return <Banner itemsData={block.get('item')} width={rpx(678)} onPress={trackCourse} />
  }
  return (
    <View style={styles.section}>
      <SectionTitle
        title={block.get('title')}
        moreTitle={block.get('moreLink') ? '查看全部' : undefined}
        moreLink={`/allLessons?contentId=${block.get('key')}`}
      />
      <CourseStrip itemsData={block.get('item')} onPress={trackCourse} />
    </View>
  )
}

export const trackCourse = createCourseClickTracker('lesson_from_university')

const styles = StyleSheet.create({ section: { marginTop: rpx(20) } })
