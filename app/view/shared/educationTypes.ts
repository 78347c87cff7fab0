/** The records of the school as the service sends them. For their numbers see components/content/educationCodes.ts. */

/** What a user has to do with a course. */
export interface CourseClient {
  /** 1 when the user has bought it or enrolled. */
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
  /** Its id among all content, for collecting and sharing. */
  contentId: number
  /** With `type` it chooses the page: see `courseLink`. */
  ownerType?: number
  type: number
  title: string
  summary: string
  image: string
  images: string[]
  /** The introduction's video on the two video servers. */
  playURL?: string
  playURL2?: string
  hasTrySeeVideo?: boolean
  /** The number of learners. */
  buyNum: number
  /** What this user pays. */
  price?: number
  originPrice?: number
  /** The price before what the user already owns of a series is taken off. */
  preDiscountPrice?: number
  /** Belongs to `preDiscountPrice` when nothing is left to pay. */
  minusCost?: number
  /** What the user already owns of a series. */
  hasCourse?: { title: string; price: number }[]
  /** When a series is on sale; "0001-01-01 00:00:00" when that is not limited. */
  beginTime?: string
  endTime?: string
  isShowFreeNum?: number
  /** A flag, or 1 and 0. */
  isCollect?: boolean | number
  courseClient?: CourseClient
  /** The teacher: the account, and the name and picture that replace those of the account. */
  clientId: number
  clientName: string
  clientImage: string
  teacherName?: string
  teacherImage?: string
  /** HTML. */
  teacherIntroduce?: string
  introduces?: CourseIntroduce[]
  /** The series that the course is a part of. */
  includedCourses?: { educationCourseId: number; title: string }[]
  shareTitle?: string
  shareDescription?: string
  shareImage?: string
}

/** A course in a list. Each list sends the members that it needs. */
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
  /** Of the blocks of an index alone. */
  link?: string
  categoryItemId?: number
}

/** A banner of an index. */
export interface CourseBanner {
  categoryItemId: number
  image: string
  link: string
  title: string
}

/** A block of an index of courses. */
export interface CourseCategoryBlock {
  categoryId: number
  title: string
  /** 1 shows banners, everything else a strip of courses. Sometimes a text. */
  style: number | string
  /** Not empty when there are more courses than these. */
  moreLink?: string
  item: CourseListItem[] | CourseBanner[]
}
