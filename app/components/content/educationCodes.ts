/** The numbers of the service's records of courses and live lessons. `EducationOwnerTypeEnum[1]` gives the name. */

export enum EducationCourseTypeEnum {
  COURSE = 1,
  /** Courses that are sold together. */
  SERIES = 2,
}

/** How a live lesson is taught. */
export enum EducationCourseLiveFormEnum {
  WHOLE_COURSE = 1,
  SUBSECTION = 2,
}

/** Who may enter a live lesson. */
export enum EducationCourseLiveTypeEnum {
  PUBLIC = 1,
  /** With its password. */
  ENCRYPTION = 2,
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

/** Whether a course can still be had for free, by inviting friends. */
export enum EducationCourseIsShowFreeEnum {
  /** No places are left. */
  SWEEP_QRCODE = 1,
  OFF = 2,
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

/** Where a course lives, which chooses its page. */
export enum EducationOwnerTypeEnum {
  /** A live lesson, or a series of them. */
  APP = 1,
  /** A recorded course of the school. */
  MINI_PROGRAM = 2,
  APP_NEWBIE_GUIDE = 3,
}

/** The other brands, 2 to 4, are those of partners. */
export enum EducationBrandEnum {
  PQO = 1,
}

/** What the user can do with the amounts of a step's ingredients. */
export enum EducationFormulaTypeEnum {
  NOT = 1,
  /** Choose a quantity. */
  MULTIPLE = 2,
  /** Choose between several recipes. */
  FORMULA = 3,
  /** Choose the size of the mould. */
  MOLD = 4,
}
