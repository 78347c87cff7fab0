import { pageOf } from '@/components/content/contentItem'
import { listModel } from '@/core/list/listModel'
import { PageHelper } from '@/core/list/PageHelper'
import type { LiveLessonCard } from '@/view/shared/liveLesson'

const toRow = (lesson: LiveLessonCard) => ({ ...lesson, key: lesson.educationCourseId })

/** The lessons of the series that the screen's address names. */
export const liveSeriesModel = listModel(
  (screen) =>
    new PageHelper(screen, `/course/getSeriesCourse?educationCourseId=${screen.getSegment(2)}`, pageOf(toRow)),
)
