/** Kinds of activities, such as contests and raffles. The kind decides what users submit and how the page looks. */
export const ActivityAwardTypeEnum = {
  /** Users submit dishes or recipes ("works") and vote for them. */
  VOTE_WORKS: 1,
  /** Each submitted work gets a lucky number, which may win. */
  UPLOAD_LUCKY_NUMBER: 2,
  /** Users reply with a guess. They see a hint after sharing the activity. */
  GUESS_NUMBER: 3,
  TEXT_REPLY: 4,
  /** Users apply to try a product. */
  TRIAL_APPLY: 5,
  /** Users apply. The applications are ranked by the Mulbo (points) of their authors. */
  POINT_RANK_APPLY: 6,
  /** Users submit works, but don't vote for them. A tap on a work opens the dish or recipe itself. */
  CONTENT_WORKS: 7,
  /** Like `VOTE_WORKS`, but some of the works are shortlisted. */
  SHORTLIST_CONTEST: 8,
  /** Like `UPLOAD_LUCKY_NUMBER`, but users see their numbers only after sharing the activity. */
  SHARED_LUCKY_NUMBER: 9,
  /** Users reply with a picture. */
  IMAGE_REPLY: 10,
  WISH_CARD: 11,
  WOMEN_DAY: 12,
  /** Users submit recipes, which are reviewed before the vote starts. */
  RECIPE_CONTEST: 13,
  /** Like `SHARED_LUCKY_NUMBER`, but each entry tells whether its number may be shown (`isShowTip`). */
  ENTRY_LUCKY_NUMBER: 14,
  /** Each user has a single entry, and friends vote for it. */
  FRIEND_ASSIST: 15,
  /** A contest with two lists: the most popular and the newest works. */
  HOT_CONTEST: 16,
  HOT_CONTEST_ALT: 17,
  /** A recipe contest in which each user can vote only once. */
  CARNIVAL_CONTEST: 19,
  FRIEND_ASSIST_ALT: 20,
} as const

/**
 * Type of content that users submit to join an activity. If the activity has another value, its `ActivityAwardTypeEnum`
 * decides.
 */
export const ActivityTypeEnum = { RECIPE: 2, DISH: 4 } as const
