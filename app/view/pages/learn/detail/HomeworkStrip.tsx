import type { List } from 'immutable'
import { HOMEWORK_PER_ROW, HomeworkRow } from '@/components/content/HomeworkRow'
import type { Homework } from '@/components/content/homework'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import type { Course } from '@/view/shared/lessonModel'
import { isOwned } from '@/view/shared/ownership'

/** What students have made in the course. Less than a row is no recommendation. */
export function HomeworkStrip({ course, homework }: { course: Course; homework: List<Homework> }) {
  if (homework.size < HOMEWORK_PER_ROW) return null
  const open = () =>
    page.go(
      withQuery('/dishRank', {
        contentId: course.get('educationCourseId'),
        title: course.get('title'),
        submitHidden: isOwned(course) ? undefined : true,
      }),
    )
  return <HomeworkRow title="学员作品" moreTitle="查看更多" homework={homework} onPress={open} />
}
