/**
 * Courses as the server sends them. The meaning of `type` and `ownerType` is in components/content/educationCodes.ts.
 */

/** The current user's data for a course, e.g. whether they have bought it. */
export interface CourseClient {
  /** 1 if the user has bought the course or enrolled in it. */
  isApply: number
  educationCourseId?: number
  clientId?: number
  ownerType?: number
}

/** A section of a course's introduction. */
export interface CourseIntroduce {
  educationCourseSummaryExtendId: number
  title: string
  /** HTML. */
  introduce: string
}

/** A course, or a series of courses. Prices are in yuan. */
export interface EducationCourse {
  educationCourseId: number
  /** Id that is unique among all kinds of content (recipes, posts, courses, …). Bookmarks and shares use this id. */
  contentId: number
  /** Together with `type`, this determines the page of the course: see `getCourseLink`. */
  ownerType?: number
  type: number
  title: string
  summary: string
  image: string
  images: string[]
  /** URLs of the introduction video on two different servers. */
  playURL?: string
  playURL2?: string
  hasTrySeeVideo?: boolean
  /** Number of students. */
  buyNum: number
  /** What the current user has to pay. A series costs less if they already own some of its courses. */
  price?: number
  originPrice?: number
  /**
   * Price of a series before the discount for the courses that the user already owns. May be too low: see `minusCost`.
   */
  preDiscountPrice?: number
  /** If the discount makes the series free, the server sends a `preDiscountPrice` that is too low by this amount. */
  minusCost?: number
  /** Courses that the user already owns, if this is a series that contains them. */
  hasCourse?: { title: string; price: number }[]
  /** Start and end of the time when a series is on sale. Both are "0001-01-01 00:00:00" if there is no time limit. */
  beginTime?: string
  endTime?: string
  isShowFreeNum?: number
  /** Whether the user has bookmarked the course. The server sends a boolean, or 1 and 0. */
  isCollect?: boolean | number
  courseClient?: CourseClient
  /**
   * The teacher's account. `teacherName` and `teacherImage` are shown instead of its name and picture if they are set.
   */
  clientId: number
  clientName: string
  clientImage: string
  teacherName?: string
  teacherImage?: string
  /** HTML. */
  teacherIntroduce?: string
  introduces?: CourseIntroduce[]
  /** The series that contain this course. */
  includedCourses?: { educationCourseId: number; title: string }[]
  shareTitle?: string
  shareDescription?: string
  shareImage?: string
}

/** A course in a list. Which fields are set depends on the list. */
export interface CourseListItem {
  educationCourseId: number
  ownerType?: number
  type: number
  title: string
  image?: string
  verticalImages?: string[]
  images?: string[]
  coverImage?: string
  buyNum?: number
  teacherName?: string
  clientName?: string
  teacherImage?: string
  clientImage?: string
  hasTrySeeVideo?: boolean
  /** Link that a tap opens. Only set in a `CourseCategoryBlock`, a section of an overview page. */
  link?: string
  categoryItemId?: number
}

/** A banner on an overview page of courses. */
export interface CourseBanner {
  categoryItemId: number
  image: string
  link: string
  title: string
}

/** A section of an overview page of courses. */
export interface CourseCategoryBlock {
  categoryId: number
  title: string
  /** 1 for banners, any other value for a row of courses. */
  style: number
  /** Link to the rest of the courses. Empty if `item` contains all of them. */
  moreLink?: string
  item: CourseListItem[] | CourseBanner[]
}
