/** The kinds of content, by the numbers that the service has for them. */
export const ContentType = {
  ARTICLE: 1,
  RECIPE: 2,
  COLLECTION: 3,
  DISH: 4,
  ACTIVITY: 5,
  QUESTION: 6,
  ANSWER: 7,
  GROUP_BUY: 11,
  VIDEO: 12,
  COLLECTION_ALT: 13,
  /** The recipe lists of users. */
  RECIPE_LIST: 14,
  RECIPE_LIST_ALT: 15,
  COURSE: 16,
} as const

const PATHS: Record<number, string> = {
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
  // A course that stands among other content is a video for beginners.
  [ContentType.COURSE]: '/newbie/video?contentId=(id)',
}

/** The path that opens a piece of content; nothing for a kind that has no page. */
export const getPageType = (type: number | string, id: number | string = '') =>
  PATHS[Number.parseInt(String(type), 10)]?.replace('(id)', () => String(id))
