import { HOMEWORK_PER_ROW, HomeworkSection } from '@/components/content/HomeworkSection'
import type { HomeworkItem } from '@/components/content/homework'
import { isFirstPageSettled, useKeepCoverUntil } from '@/components/ui/LoadingCover'
import type { PageState } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import type { Course } from '@/view/shared/lessonModel'
import { ownsCourse } from '@/view/shared/ownership'

export function HomeworkStrip({ course, homework }: { course: Course; homework: PageState<HomeworkItem> }) {
  const works = homework.get('data')
  useKeepCoverUntil(isFirstPageSettled(homework))
  if (works.size < HOMEWORK_PER_ROW) return null
  const open = () =>
    page.go(
      withQuery('/dishRank', {
        contentId: course.get('educationCourseId'),
        title: course.get('title'),
        submitHidden: ownsCourse(course) ? undefined : true,
      }),
    )
  return <HomeworkSection title="学员作品" moreTitle="查看更多" homework={works} onPress={open} />
}
