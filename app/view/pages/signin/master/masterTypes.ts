/** How far an application has come. */
export const applyStates = { none: 0, waiting: 1, inReview: 2, passed: 3, refused: 4 } as const

/** The user's application to be certified as an expert. */
export interface MasterApplication {
  /** One of `applyStates`. */
  isDeal: number
  /** When it was made and last handled: "yyyy-MM-dd hh:mm:ss". */
  createTime?: string
  modifyTime?: string
  /** Why it was refused. */
  dealDesc?: string
}

export interface ExpertStatus {
  /** 1 for an expert. */
  isMaster: number
  /** 1 for who may apply. */
  hasJurisdiction: number
}

/** Where the user stands. Without an application `isDeal` is "none". */
export interface ExpertState extends ExpertStatus, MasterApplication {}
