import type { List } from 'immutable'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { COURSE_CARD_HEIGHT } from '@/components/content/CourseCard'
import { CourseStrip } from '@/components/content/CourseStrip'
import { createCourseClickTracker } from '@/components/content/createCourseClickTracker'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import type { RecipeCollection } from '@/view/shared/allRecipeCollectionModel'
import type { CourseList } from '@/view/shared/recommendCourseModel'
import { addCollectionsToBanner, excludeCoursesInBanner } from './categoryBlocks'
import { HomeCategoryBlockFactory } from './HomeCategoryBlockFactory'
import type { CategoryBlock } from './homeTypes'

interface HomeTopSectionProps {
  blocks: List<Immutable<CategoryBlock>>
  collections: List<Immutable<RecipeCollection>>
  courses: CourseList
  /**
   * Whether the courses are still loading. If so, their space is reserved, so that the content below doesn't move down
   * when they appear.
   */
  isWaitingForCourses: boolean
  isNewbie: boolean
  isSign: boolean
}

const BLOCK_COUNT_BELOW_COURSES = 2

/** The top of the home page: banners, icons and lists chosen by the server, with recommended courses in between. */
export const HomeTopSection = memo(function HomeTopSection(props: HomeTopSectionProps) {
  const { blocks, collections, courses, isWaitingForCourses, isNewbie, isSign } = props
  const options = { isSign, onPressBanner: trackBanner }
  const blockElements = (isNewbie ? blocks : addCollectionsToBanner(blocks, collections)).map((block, index) => (
    <ErrorBoundary key={block.get('key')}>
      {() => HomeCategoryBlockFactory.create(block, index, blocks.size, options)}
    </ErrorBoundary>
  ))
  const countAboveCourses = Math.max(0, blockElements.size - BLOCK_COUNT_BELOW_COURSES)
  return (
    <View style={styles.section}>
      {blockElements.take(countAboveCourses)}
      {(isWaitingForCourses || !courses.isEmpty()) && (
        <RecommendedCourses key="courses" courses={excludeCoursesInBanner(courses, blocks)} />
      )}
      {blockElements.skip(countAboveCourses)}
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

const trackBanner = createCourseClickTracker('lesson_from_home_banner')
const trackCourse = createCourseClickTracker('lesson_from_home_recommend')

const styles = StyleSheet.create({
  section: { paddingBottom: rpx(20), backgroundColor: '#fff' },
  courses: { minHeight: COURSE_CARD_HEIGHT },
})
