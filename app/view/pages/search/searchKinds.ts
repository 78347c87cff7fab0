/**
 * Placeholders of the search field, by the parameter `type` in the page's URL. Pages with any other type search for
 * recipes, and have the default placeholder.
 */
export const searchPlaceholders: Record<string, string> = {
  live: '搜索课程',
  teacher: '搜索导师课程',
  question: '搜索问题',
}

/**
 * Returns whether pages with this `type` in their URL search for courses: `live` for all courses, `teacher` for those
 * of the teacher whose id is in the parameter `clientId`.
 */
export const isCourseSearch = (type: string | null) => type === 'live' || type === 'teacher'
