import { compareVersions } from '@/core/util/compareVersions'
import { pushSdk } from '@/platform/push'
import { systemModule } from '@/platform/system'

/** Used if `currentVersionCompare` gets no version. It's higher than any real version, so the app counts as older. */
const DEFAULT_REQUIRED_VERSION = '9.9.9'

type Callback<T> = (value: T) => void

/**
 * Returns a function that calls `load` until the result isn't empty, and then caches the result. The function returns a
 * promise at first, and the string itself once it's cached. A callback gets the string in both cases.
 */
function cacheFirstResult(load: () => Promise<string>) {
  let known = ''
  return (callback?: Callback<string>): string | Promise<string> => {
    if (known) {
      callback?.(known)
      return known
    }
    return load().then((answer) => {
      known = answer
      callback?.(answer)
      return answer
    })
  }
}

const getVersion = cacheFirstResult(() => systemModule.getVersion())

export const deviceUtil = {
  /** Returns the app's version, e.g. "2.10.0": as a promise until it's known, then as a string. */
  getVersion,
  /** Returns the device's push token in the same way as `getVersion`. */
  getDeviceId: cacheFirstResult(() => pushSdk.getDeviceToken()),

  /**
   * Returns 1 if the app is newer than the version in the config, 0 if they're equal, and -1 if the app is older or its
   * version isn't known yet.
   * If a callback is given, it gets the result once the version is known, and the return value means nothing.
   */
  currentVersionCompare(config: { android?: string }, callback?: Callback<number>) {
    const compare = (version: string) => compareVersions(version, config.android || DEFAULT_REQUIRED_VERSION)
    if (callback) {
      getVersion((version) => callback(compare(version)))
      return -1
    }
    const version = getVersion()
    return typeof version === 'string' ? compare(version) : -1
  },

  setIdleTimerDisabled: (isDisabled: boolean) => systemModule.setIdleTimerDisabled(isDisabled),
}
