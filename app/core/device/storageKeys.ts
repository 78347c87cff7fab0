export const createStorageKey = (name: string) => `PQO_STORAGE_${name}`

/** Keys that several screens share. */
export const storageKeys = {
  /** The category tree, and the groups recommended beside it. */
  CLASSIFY_STORE_KEY: createStorageKey('CLASSIFY_STORE_KEY'),
  CLASSIFY_RECOMMEND_STORE_KEY: createStorageKey('CLASSIFY_RECOMMEND_STORE_KEY'),
  /** The home screen's recommended courses. */
  RECOMMEND_COURSE_KEY: createStorageKey('index_recommend_course'),
  /** When the user last posted a wish to learn something, in milliseconds. */
  POST_WANT_LEARN_LASTTIME: createStorageKey('POST_WANT_LEARN_LASTTIME'),
  /** See `storedSwitches.ts`. */
  PUSH_SETTING_KEY: createStorageKey('push_setting'),
  PRIVACY_SETTING_KEY: createStorageKey('privacy_setting'),
}
