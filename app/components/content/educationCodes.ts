/** The enums in this file contain the numeric codes that the server uses for courses and live lessons. */

export enum EducationCourseTypeEnum {
  COURSE = 1,
  /** Several courses that are sold together. */
  SERIES = 2,
}

/** Whether a live lesson is given in one piece or in sections. */
export enum EducationCourseLiveFormEnum {
  WHOLE_COURSE = 1,
  SUBSECTION = 2,
}

/** Who can join a live lesson. */
export enum EducationCourseLiveTypeEnum {
  PUBLIC = 1,
  /** Users who know the password. */
  ENCRYPTION = 2,
  /** Users who have paid. */
  TOLL = 3,
}

export enum EducationCourseStateEnum {
  LIVE_BEFORE = 1,
  LIVEING = 2,
  LIVE_AFTER = 3,
  LIVE_PAUSE = 4,
  TRANSCODING = 5,
  TRANSCODINGEND = 6,
}

export enum EducationCourseClientIsWatchingEnum {
  WATCHING = 1,
  NOT_WATCHING = 2,
}

export enum EducationCourseClientIsAutoPlayEnum {
  AUTO = 1,
  MANUAL = 2,
}

/** Whether users can get a paid course for free by inviting friends. Free places are limited. */
export enum EducationCourseIsShowFreeEnum {
  /** Yes, but all free places are taken. */
  SWEEP_QRCODE = 1,
  OFF = 2,
  /** Yes, and there are free places left. */
  POWER = 3,
}

export enum EducationCourseIsForbidEnum {
  BANNED = 1,
  NOT_SILENCE = 2,
}

export enum EducationCoursePlayTypeEnum {
  VOICE = 1,
  VIDEO = 2,
}

export enum EducationLiveStateEnum {
  ON = 1,
  OFF = 2,
}

/** The kind of a course, which determines the page that opens. */
export enum EducationOwnerTypeEnum {
  /** Live lessons and series of live lessons. */
  APP = 1,
  /** Recorded video courses. */
  MINI_PROGRAM = 2,
  /** Videos in the guide for beginners. */
  APP_NEWBIE_GUIDE = 3,
}

/** The brand that offers a course. Codes 2 to 4 are partner brands, which the app doesn't need. */
export enum EducationBrandEnum {
  PQO = 1,
}

/** How the user can adapt the amounts of the ingredients in a step of a course. */
export enum EducationFormulaTypeEnum {
  NOT = 1,
  /** By choosing a quantity, which scales all amounts. */
  MULTIPLE = 2,
  /** By choosing one of several recipes. */
  FORMULA = 3,
  /** By choosing the size of the baking mold. */
  MOLD = 4,
}
