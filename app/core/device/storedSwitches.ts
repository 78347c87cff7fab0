import { storedJson } from '@/core/util/storedJson'
import { storageKeys } from './storageKeys'

/** A switch that the phone remembers as `{ [member]: false }`. It is on until the user turns it off. */
const storedSwitch = (key: string, member: string) => ({
  get: async () => (await storedJson.get<Record<string, boolean>>(key))?.[member] ?? true,
  set: (isOn: boolean) => storedJson.set(key, { [member]: isOn }),
})

/** Whether the phone shows push messages at all, as the user last chose. */
export const pushSetting = storedSwitch(storageKeys.PUSH_SETTING_KEY, 'isOn')

/** Whether the app may recommend by what it knows of the user. */
export const privacySetting = storedSwitch(storageKeys.PRIVACY_SETTING_KEY, 'on')
