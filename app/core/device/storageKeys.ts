export const createStorageKey = (name: string) => `PQO_STORAGE_${name}`

/** Keys of values in the phone's storage, e.g. "PQO_STORAGE_push_setting". */
export const storageKeys = {
  /** The category tree, and the recommended groups shown next to it. */
  CLASSIFY_STORE_KEY: createStorageKey('CLASSIFY_STORE_KEY'),
  CLASSIFY_RECOMMEND_STORE_KEY: createStorageKey('CLASSIFY_RECOMMEND_STORE_KEY'),
  /** The home screen's recommended courses. */
  RECOMMEND_COURSE_KEY: createStorageKey('index_recommend_course'),
  /** When the user last posted what they want to learn, in ms since 1970. */
  POST_WANT_LEARN_LASTTIME: createStorageKey('POST_WANT_LEARN_LASTTIME'),
  /** The settings in `storedSwitches.ts`. */
  PUSH_SETTING_KEY: createStorageKey('push_setting'),
  PRIVACY_SETTING_KEY: createStorageKey('privacy_setting'),
}
