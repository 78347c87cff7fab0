/** The types of content, as numbered by the server. */
export const ContentType = {
  ARTICLE: 1,
  RECIPE: 2,
  COLLECTION: 3,
  /** A post with photos of something that a user has baked. */
  DISH: 4,
  ACTIVITY: 5,
  QUESTION: 6,
  ANSWER: 7,
  GROUP_BUY: 11,
  VIDEO: 12,
  COLLECTION_ALT: 13,
  /** A user's list of recipes. */
  RECIPE_LIST: 14,
  RECIPE_LIST_ALT: 15,
  COURSE: 16,
} as const

const PAGE_PATH_BY_CONTENT_TYPE: Record<number, string> = {
  [ContentType.ARTICLE]: '/article/(id)',
  [ContentType.RECIPE]: '/recipe/(id)',
  [ContentType.COLLECTION]: '/collection/(id)',
  [ContentType.DISH]: '/dish/(id)',
  [ContentType.ACTIVITY]: '/activity/(id)',
  [ContentType.QUESTION]: '/question/(id)',
  [ContentType.ANSWER]: '/answer/(id)',
  [ContentType.GROUP_BUY]: '/groupbuy/(id)',
  [ContentType.VIDEO]: '/video/(id)',
  [ContentType.COLLECTION_ALT]: '/collection/(id)',
  [ContentType.RECIPE_LIST]: '/collection/(id)/recipe',
  [ContentType.RECIPE_LIST_ALT]: '/collection/(id)/recipe',
  // Correct only for beginners' guide videos. The links of other courses come from `getCourseLink`.
  [ContentType.COURSE]: '/newbie/video?contentId=(id)',
}

/** Returns the address of the page that shows this content, or undefined if there is none for its type. */
export const getPageType = (type: number | string, id: number | string = '') =>
  PAGE_PATH_BY_CONTENT_TYPE[Number.parseInt(String(type), 10)]?.replace('(id)', () => String(id))
