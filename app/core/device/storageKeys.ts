export const createStorageKey = (name: string) => `PQO_STORAGE_${name}`

/** Keys of values in the phone's storage, e.g. "PQO_STORAGE_push_setting". */
export const storageKeys = {
  /** Cached content of the category page: the tree of recipe categories, and the recommended ones. */
  CLASSIFY_STORE_KEY: createStorageKey('CLASSIFY_STORE_KEY'),
  CLASSIFY_RECOMMEND_STORE_KEY: createStorageKey('CLASSIFY_RECOMMEND_STORE_KEY'),
  /** Cached courses that the home screen recommends. */
  RECOMMEND_COURSE_KEY: createStorageKey('index_recommend_course'),
  /** When the user last suggested a new course, in ms since 1970. Users can do so once a day. */
  POST_WANT_LEARN_LASTTIME: createStorageKey('POST_WANT_LEARN_LASTTIME'),
  /** Whether push notifications and personalized recommendations are on, see `storedSwitches.ts`. */
  PUSH_SETTING_KEY: createStorageKey('push_setting'),
  PRIVACY_SETTING_KEY: createStorageKey('privacy_setting'),
}
