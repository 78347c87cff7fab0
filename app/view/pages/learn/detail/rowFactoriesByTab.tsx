/*
 * Turns the course data into list rows, with one factory for each tab. `LessonPageContent` calls
 * the factory of the selected tab on each render and cuts the rows off after the first one whose
 * HTML is still loading. A row with HTML must therefore report `onSized` with its own key, or the
 * rows below it stay hidden. The factories keep no state, and presses lead to navigation, click
 * tracking or the controller's `action`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CourseDishCard } from '@/components/content/CourseDishCard'
import { CourseStrip } from '@/components/content/CourseStrip'
import { createCourseClickTracker } from '@/components/content/createCourseClickTracker'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { ownsCourse } from '@/view/shared/ownership'
import { isSeries } from '../courseOffer'
import { BrandIntroduction } from './BrandIntroduction'
import { CourseDirectoryCell } from './CourseDirectoryCell'
import { LessonHtml } from './LessonHtml'
import type { SharedLessonProps } from './LessonScreen'
import type { LessonTabKey } from './LessonTabs'
import { TeacherBlock } from './TeacherBlock'

export interface LessonPageRow {
  /**
   * Has to be unique within the tab and stable between renders, because loaded rows are remembered
   * by it.
   */
  key: string | number
  element: ReactNode
  /** Whether the row contains HTML, whose height is known only after it has loaded. */
  hasHtml?: boolean
}

interface RowFactoryProps extends SharedLessonProps {
  /** Called when the HTML in the row with this key has loaded and its height is known. */
  onSized(key: LessonPageRow['key']): void
}

/**
 * Functions that create the rows of each tab. Single courses have no tabs: their page shows the rows of `introduce`.
 */
export const rowFactoriesByTab: Record<LessonTabKey, (props: RowFactoryProps) => LessonPageRow[]> = {
  introduce({ data: course, contentId, teacherLesson, onSized }) {
    // Both are needed: the id for the link to the teacher's page, the text for the HTML. Without
    // them, the teacher's other courses are left out, too.
    const hasTeacher = course.get('clientId') && course.get('teacherIntroduce')
    // Leaves out the course being viewed. `contentId` is a string and the ids in the list are
    // compared as numbers, so without `Number` the strict comparison would never match.
    const others = teacherLesson.get('data').filter((one) => one.get('educationCourseId') !== Number(contentId))
    // A section without HTML sets `hasHtml` to false, so the list doesn't wait for it. The first
    // section of a series gets no top border because it directly follows the tabs.
    const sections = course.get('introduces').map((section, index) => ({
      key: section.get('key'),
      hasHtml: Boolean(section.get('introduce')),
      element: (
        <View style={(index > 0 || !isSeries(course)) && styles.section}>
          {section.get('title') ? <SectionTitle title={section.get('title')} /> : null}
          <LessonHtml html={section.get('introduce')} onSized={() => onSized(section.get('key'))} />
        </View>
      ),
    }))
    // The teacher rows exist even without a teacher, but then have nothing to show. `hasHtml` is
    // false in that case, so the brand row below isn't held back.
    return [
      ...sections,
      {
        key: 'teacher',
        hasHtml: Boolean(hasTeacher),
        element: hasTeacher && (
          <View style={styles.section}>
            <TeacherBlock course={course} onSized={() => onSized('teacher')} />
          </View>
        ),
      },
      {
        key: 'teacherLesson',
        element: hasTeacher && !others.isEmpty() && (
          <View style={styles.section}>
            <SectionTitle
              title="导师的其他课程"
              moreTitle="查看全部"
              moreLink={`/allLessons?type=client&contentId=${course.get('clientId')}`}
            />
            <CourseStrip itemsData={others} maxCount={0} onPress={trackCourse} />
          </View>
        ),
      },
      { key: 'brand', element: <BrandIntroduction /> },
    ]
  },

  directory({ data: course, contentId, allLesson }) {
    // Ownership of the series counts for all its courses, so it's checked once and not per lesson.
    const isApply = ownsCourse(course)
    return allLesson
      .get('data')
      .map((lesson, index) => {
        const id = lesson.get('educationCourseId')
        // Opens the lesson as part of this series: `contentId` is the lesson, `seriesContentId`
        // the series. Used for owners, and for trial videos whether or not the series is owned.
        const learn = () => page.go(withQuery('/learn', { contentId: id, seriesContentId: contentId }))
        // Without ownership, a press leads to the lesson's own page and is tracked as a click;
        // `learn` isn't tracked.
        const read = () => {
          const link = lesson.get('link')
          page.go(link)
          trackCourse(link)
        }
        return {
          key: lesson.get('key'),
          element: (
            <View style={index === 0 && styles.first}>
              <CourseDirectoryCell
                title={lesson.get('title') || course.get('title')}
                image={lesson.get('image') || lesson.get('verticalImages')?.first()}
                isApply={isApply}
                hasTrySeeVideo={lesson.get('hasTrySeeVideo')}
                onPress={isApply ? learn : read}
                onPressTrysee={learn}
              />
            </View>
          ),
        }
      })
      .toArray()
  },

  dish({ goodDishs, action }) {
    const homework = goodDishs.get('data')
    const like = (key: string | number) => action('like', key)
    // Two cards per row, rounded up: 5 pieces of homework give 3 rows, the last with a single
    // card. No homework gives no rows.
    return Array.from({ length: Math.ceil(homework.size / 2) }, (_, row) => {
      // Row 2 takes the items from 4 up to, but not including, 6; `slice` stops at the end of the
      // list. The card's index counts through all rows, so the first card of row 2 has index 2 * 2
      // + 0 = 4.
      const pair = homework.slice(row * 2, row * 2 + 2)
      return {
        key: pair.map((one) => one.get('key')).join(),
        element: (
          <View style={styles.pair}>
            {pair.map((one, column) => (
              <CourseDishCard key={one.get('key')} data={one} index={row * 2 + column} like={like} />
            ))}
          </View>
        ),
      }
    })
  },
}

/**
 * Can stand below the factories that use it, since they run only after the whole module has been
 * evaluated.
 */
const trackCourse = createCourseClickTracker('lesson_from_lesson')

const styles = StyleSheet.create({
  section: { borderTopWidth: rpx(2), borderTopColor: colors.grayA },
  first: { marginTop: rpx(36) },
  pair: { flexDirection: 'row' },
})
