import type { List } from 'immutable'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { COURSE_CARD_HEIGHT } from '@/components/content/CourseCard'
import { CourseStrip } from '@/components/content/CourseStrip'
import { trackLesson } from '@/components/content/trackLesson'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { Boundary } from '@/core/errors/Boundary'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import type { CollectionItem } from '@/view/shared/allRecipeCollectionModel'
import type { CourseList } from '@/view/shared/recommendCourseModel'
import { topUpBanner, withoutAdvertised } from './categories'
import { HomeCategoryBlockFactory } from './HomeCategoryBlockFactory'
import type { CategoryBlock } from './homeTypes'

interface CategorySectionProps {
  blocks: List<Immutable<CategoryBlock>>
  collections: List<Immutable<CollectionItem>>
  courses: CourseList
  /** Their place is held: coming later, they would push away what one reads below. */
  isWaitingForCourses: boolean
  isNewbie: boolean
  isSign: boolean
}

/** The strip of courses stands before so many blocks. */
const BLOCKS_AFTER_COURSES = 2

/** The top of the home page: the blocks that the service has put together, and courses among them. */
export const CategorySection = memo(function CategorySection(props: CategorySectionProps) {
  const { blocks, collections, courses, isWaitingForCourses, isNewbie, isSign } = props
  const options = { isSign, onPressBanner: trackBanner }
  const drawn = (isNewbie ? blocks : topUpBanner(blocks, collections)).map((block, index) => (
    <Boundary key={block.get('key')}>
      {() => HomeCategoryBlockFactory.create(block, index, blocks.size, options)}
    </Boundary>
  ))
  const above = Math.max(0, drawn.size - BLOCKS_AFTER_COURSES)
  return (
    <View style={styles.section}>
      {drawn.take(above)}
      {(isWaitingForCourses || !courses.isEmpty()) && (
        <RecommendedCourses key="courses" courses={withoutAdvertised(courses, blocks)} />
      )}
      {drawn.skip(above)}
    </View>
  )
})

const RecommendedCourses = ({ courses }: { courses: CourseList }) => (
  <>
    <SectionTitle title="学堂精选" moreTitle="我的课程" moreLink="/live/client/course" />
    <CourseStrip
      itemsData={courses}
      maxCount={0}
      onPress={trackCourse}
      onPressMore={() => page.go('/live')}
      style={styles.courses}
    />
  </>
)

const trackBanner = trackLesson('lesson_from_home_banner')
const trackCourse = trackLesson('lesson_from_home_recommend')

const styles = StyleSheet.create({
  section: { paddingBottom: rpx(20), backgroundColor: '#fff' },
  courses: { minHeight: COURSE_CARD_HEIGHT },
})
