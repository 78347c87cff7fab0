import { createPageMapper } from '@/components/content/contentItem'
import { createListModel } from '@/core/list/createListModel'
import { PageHelper } from '@/core/list/PageHelper'
import type { LiveLessonCard } from '@/view/shared/liveLesson'

const toLessonRow = (lesson: LiveLessonCard) => ({ ...lesson, key: lesson.educationCourseId })

export const liveSeriesModel = createListModel(
  (screen) =>
    new PageHelper(
      screen,
      `/course/getSeriesCourse?educationCourseId=${screen.getSegment(2)}`,
      createPageMapper(toLessonRow),
    ),
)
