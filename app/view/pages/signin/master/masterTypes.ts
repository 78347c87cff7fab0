/** States of an application to become an expert, with their numbers in the API. */
export const expertApplicationStates = { none: 0, waiting: 1, inReview: 2, passed: 3, refused: 4 } as const

/** The user's application to be certified as an expert. */
export interface ExpertApplication {
  /** State of the application: a value of `expertApplicationStates`. */
  isDeal: number
  /** Time of the application, and time of its last change, as "yyyy-MM-dd hh:mm:ss". */
  createTime?: string
  modifyTime?: string
  /** Reason for the rejection, if the application was rejected. */
  dealDesc?: string
}

export interface ExpertStatus {
  /** 1 if the user is an expert. */
  isMaster: number
  /** 1 if the user is allowed to apply. */
  hasJurisdiction: number
}

/** The user's status and application in one record. If there is no application, `isDeal` is 0. */
export interface ExpertStatusAndApplication extends ExpertStatus, ExpertApplication {}
