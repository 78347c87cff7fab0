import { responseCache } from '@/core/util/responseCache'

const STORAGE_KEY = 'pqo_user_config_data_key'
const NOT_NEWBIE_CODE = 2

interface UserConfiguration {
  /** 1 if the user is a beginner, 2 if not. */
  isNewbie: number
}

let configuration: UserConfiguration = { isNewbie: 1 }

let resolveKnown = () => {}
const whenKnown = new Promise<void>((resolve) => {
  resolveKnown = resolve
})
const whenRestored = responseCache.get<UserConfiguration>(STORAGE_KEY).then((stored) => {
  configuration = { ...configuration, ...stored }
  if (stored) resolveKnown()
})

/**
 * Whether the user is a beginner, from the server's response for the home page. Cached for the next start of the app.
 */
export const userConfiguration = {
  /** Resolves when the cache has been read. */
  restored: whenRestored,
  /** Resolves when the configuration is known, from the server or from the cache. */
  known: whenKnown,
  /** Users count as beginners until the configuration is known. */
  isNewbie: () => configuration.isNewbie !== NOT_NEWBIE_CODE,
  set(next: UserConfiguration) {
    configuration = next
    resolveKnown()
    responseCache.set(STORAGE_KEY, next)
  },
}
