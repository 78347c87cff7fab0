import { compareVersions } from '@/core/util/compareVersions'
import { pushSdk } from '@/platform/push'
import { systemModule } from '@/platform/system'

/** Stands for a version that is not told: newer than any. */
const NEWEST = '9.9.9'

type Callback<T> = (value: T) => void

/** Remembers the first answer that is not empty. From then on it is given at once, without a promise. */
function remembered(ask: () => Promise<string>) {
  let known = ''
  return (callback?: Callback<string>): string | Promise<string> => {
    if (known) {
      callback?.(known)
      return known
    }
    return ask().then((answer) => {
      known = answer
      callback?.(answer)
      return answer
    })
  }
}

const getVersion = remembered(() => systemModule.getVersion())

export const deviceUtil = {
  /** The app's version. */
  getVersion,
  /** The device's push token. */
  getDeviceId: remembered(() => pushSdk.getDeviceToken()),

  /**
   * Compares the app with the version that a config names for this platform: below 0 when the app is older.
   * The callback waits for the app's version; without one, an unknown version counts as older.
   */
  currentVersionCompare(config: { android?: string }, callback?: Callback<number>) {
    const compare = (version: string) => compareVersions(version, config.android || NEWEST)
    if (callback) {
      getVersion((version) => callback(compare(version)))
      return -1
    }
    const version = getVersion()
    return typeof version === 'string' ? compare(version) : -1
  },

  setIdleTimerDisabled: (isDisabled: boolean) => systemModule.setIdleTimerDisabled(isDisabled),
}
