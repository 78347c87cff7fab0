import { everywhere } from '@/core/list/everywhere'

/** Homework and questions name their course, too, but have a title of their own. Only courses count who has joined. */
export const showLessonTitle = (educationCourseId: unknown, title: string) =>
  everywhere.update({ educationCourseId }, (row) => (row.getIn(['buyNum']) === undefined ? {} : { title }))
