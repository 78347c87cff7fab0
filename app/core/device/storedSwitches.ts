import { jsonStorage } from '@/core/util/jsonStorage'
import { storageKeys } from './storageKeys'

/**
 * Creates a setting that is kept on the phone, as JSON like `{ "isOn": false }`. It is on until the user turns it off.
 */
const createStoredSwitch = (key: string, member: string) => ({
  get: async () => (await jsonStorage.get<Record<string, boolean>>(key))?.[member] ?? true,
  set: (isOn: boolean) => jsonStorage.set(key, { [member]: isOn }),
})

/** Whether this phone shows push notifications at all. The switches for single topics are stored on the server. */
export const pushSetting = createStoredSwitch(storageKeys.PUSH_SETTING_KEY, 'isOn')

/**
 * Whether the user allows personalized recommendations. If not, recipes show no recommendations, and the search page no
 * popular searches.
 */
export const personalizationSetting = createStoredSwitch(storageKeys.PRIVACY_SETTING_KEY, 'on')
