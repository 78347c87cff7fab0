import type { LiveLessonCard } from '@/view/shared/liveLesson'

export interface LiveSeriesRow {
  educationCourseId: number
  image: string
  title: string
  /** Title of the newest lesson in the series; empty if there is none. */
  courseTitle: string
  degreeTitle: string
  createTime: string
}

/** A teacher's live lessons and series. */
export interface LiveClassroom {
  /** `buyNum` is the number of students. */
  teacherInfo: { clientId: number; name: string; image: string; buyNum: number }
  course: LiveLessonCard[]
  series: LiveSeriesRow[]
}
