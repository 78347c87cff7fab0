/** The kinds of activities: what an entry is, how a user joins and how the page looks. */
export const ActivityAwardTypeEnum = {
  /** Works that users vote for. */
  VOTE_WORKS: 1,
  /** Each work gets a lucky number. */
  UPLOAD_LUCKY_NUMBER: 2,
  /** Replies with a guessed number; a hint shows after the user has shared the activity. */
  GUESS_NUMBER: 3,
  TEXT_REPLY: 4,
  /** Applications for a trial of a product. */
  TRIAL_APPLY: 5,
  /** Applications, ranked by the Mulbo of their authors. */
  POINT_RANK_APPLY: 6,
  /** Works without a vote, each opened on its own page. */
  CONTENT_WORKS: 7,
  /** Works of which some are shortlisted. */
  SHORTLIST_CONTEST: 8,
  /** Lucky numbers that show after the user has shared the activity. */
  SHARED_LUCKY_NUMBER: 9,
  /** Replies with a picture. */
  IMAGE_REPLY: 10,
  WISH_CARD: 11,
  WOMEN_DAY: 12,
  /** Recipes that are screened between joining and voting. */
  RECIPE_CONTEST: 13,
  /** Like `SHARED_LUCKY_NUMBER`, for each entry by itself. */
  ENTRY_LUCKY_NUMBER: 14,
  /** One entry for each user, whom friends support. */
  FRIEND_ASSIST: 15,
  /** Works in a hot and a new list. */
  HOT_CONTEST: 16,
  HOT_CONTEST_ALT: 17,
  /** Recipes with a vote of their own. */
  CARNIVAL_CONTEST: 19,
  FRIEND_ASSIST_ALT: 20,
} as const

/** What most kinds are joined with; for any other value the kind alone decides. */
export const ActivityTypeEnum = { RECIPE: 2, DISH: 4 } as const
