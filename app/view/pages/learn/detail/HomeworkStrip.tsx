import { HOMEWORK_PER_ROW, HomeworkRow } from '@/components/content/HomeworkRow'
import type { HomeworkItem } from '@/components/content/homework'
import { isKnown, useFirstView } from '@/components/ui/FirstView'
import type { PageState } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import type { Course } from '@/view/shared/lessonModel'
import { isOwned } from '@/view/shared/ownership'

/** What students have made in the course. Less than a row is no recommendation. */
export function HomeworkStrip({ course, homework }: { course: Course; homework: PageState<HomeworkItem> }) {
  const works = homework.get('data')
  useFirstView(isKnown(homework))
  if (works.size < HOMEWORK_PER_ROW) return null
  const open = () =>
    page.go(
      withQuery('/dishRank', {
        contentId: course.get('educationCourseId'),
        title: course.get('title'),
        submitHidden: isOwned(course) ? undefined : true,
      }),
    )
  return <HomeworkRow title="学员作品" moreTitle="查看更多" homework={works} onPress={open} />
}
