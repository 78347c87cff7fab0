/** A recommended course, as the server sends it. */
export interface RecommendedCourseRow {
  contentId: number
  courseId: number
  ownerType?: number
  type?: number
  teacherName?: string
  clientName?: string
  image?: string
  coverImage?: string
  buyNum: number
  title: string
  waterfallAdvertisingImage: string
}

/** A recommended course, with the link and the other fields that the app's lists need. */
export interface CourseCard {
  key: number
  courseId: number
  link: string
  clientName: string
  image: string
  buyNum: number
  title: string
  waterfallAdvertisingImage: string
}

/** A course that is recommended for a category of recipes. */
export interface ClassifyCourseRow {
  classifyRecommendCourseId: number
  image: string
  title: string
  link: string
}
