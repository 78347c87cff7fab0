import { everywhere } from '@/core/list/everywhere'

/** Homework names its course, too, but has a title of its own. Only homework is liked. */
export const showLessonTitle = (educationCourseId: unknown, title: string) =>
  everywhere.update({ educationCourseId }, (row) => (row.getIn(['likeNum']) === undefined ? { title } : {}))
