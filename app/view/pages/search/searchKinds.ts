/** What the field of a search says it looks for, by the `type` in its address. All other types look for recipes. */
export const placeholders: Record<string, string> = {
  live: '搜索课程',
  teacher: '搜索导师课程',
  question: '搜索问题',
}

/** Whether that type looks for courses: for all, or for those of the teacher whose `clientId` the address has. */
export const isCourseSearch = (type: string | null) => type === 'live' || type === 'teacher'
