/** Kinds of activities, such as contests and raffles. The kind decides what users submit and how the page looks. */
export const ActivityAwardTypeEnum = {
  /** Users submit recipes or photos of their bakes ("works"), and vote for them. */
  VOTE_WORKS: 1,
  /** Each submitted recipe or photo gets a lucky number, which may win a prize. */
  UPLOAD_LUCKY_NUMBER: 2,
  /** Users reply with the number that they guess. They see a hint after sharing the activity. */
  GUESS_NUMBER: 3,
  TEXT_REPLY: 4,
  /** Users apply to try a product. */
  TRIAL_APPLY: 5,
  /** Users apply to try a product. The applications are ranked by the Mulbo (points) of their authors. */
  POINT_RANK_APPLY: 6,
  /**
   * Users submit recipes or photos of their bakes, without a vote. The entries have no pages of their own: a tap opens
   * the recipe or post.
   */
  CONTENT_WORKS: 7,
  /** Like `VOTE_WORKS`, but there's also a shortlist of entries. */
  SHORTLIST_CONTEST: 8,
  /** Like `UPLOAD_LUCKY_NUMBER`, but users see their numbers only after sharing the activity. */
  SHARED_LUCKY_NUMBER: 9,
  IMAGE_REPLY: 10,
  WISH_CARD: 11,
  WOMEN_DAY: 12,
  /** Users submit recipes, which are reviewed before the vote starts. */
  RECIPE_CONTEST: 13,
  /**
   * Like `SHARED_LUCKY_NUMBER`, but the server says for each entry whether the user may see its number: see
   * `isShowTip`.
   */
  ENTRY_LUCKY_NUMBER: 14,
  /** Each user has a single entry, and asks friends to vote for it. */
  FRIEND_ASSIST: 15,
  /** A contest with two lists of entries: the most popular and the newest. */
  HOT_CONTEST: 16,
  HOT_CONTEST_ALT: 17,
  /** A recipe contest in which each user can vote only once. */
  CARNIVAL_CONTEST: 19,
  FRIEND_ASSIST_ALT: 20,
} as const

/**
 * Values of an activity's field `activityType`: users join with a recipe, or with a dish (a post about something that
 * they have baked). If the field has another value, this depends on the kind of activity: see `ActivityAwardTypeEnum`.
 */
export const ActivityTypeEnum = { RECIPE: 2, DISH: 4 } as const
