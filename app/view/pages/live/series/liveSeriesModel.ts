import { listModel } from '@/core/list/listModel'
import { PageHelper } from '@/core/list/PageHelper'
import type { LiveLessonCard } from '@/view/shared/liveLesson'

const toRows = ({ data, count }: { data: LiveLessonCard[]; count: number }) => ({
  data: data.map((lesson) => ({ ...lesson, key: lesson.educationCourseId })),
  count,
})

/** The lessons of the series that the screen's address names. */
export const liveSeriesModel = listModel(
  (screen) => new PageHelper(screen, `/course/getSeriesCourse?educationCourseId=${screen.getSegment(2)}`, toRows),
)
