import type { LiveLessonCard } from '@/view/shared/liveLesson'

export interface LiveSeriesRow {
  educationCourseId: number
  image: string
  title: string
  /** The title of its newest lesson; empty while it has none. */
  courseTitle: string
  degreeTitle: string
  createTime: string
}

/** What a teacher offers. */
export interface LiveClassroom {
  /** `buyNum` counts the students. */
  teacherInfo: { clientId: number; name: string; image: string; buyNum: number }
  course: LiveLessonCard[]
  series: LiveSeriesRow[]
}
