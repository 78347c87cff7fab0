import { mountedLists } from '@/core/list/mountedLists'

/**
 * Updates the title of a lesson or series in all open lists and pages. Homework is skipped: it also contains the id of
 * its lesson, but has its own title. It's recognized by its `likeNum`, which lessons don't have.
 */
export const updateDisplayedTitle = (educationCourseId: unknown, title: string) =>
  mountedLists.updateRecord({ educationCourseId }, (row) => (row.getIn(['likeNum']) === undefined ? { title } : {}))
