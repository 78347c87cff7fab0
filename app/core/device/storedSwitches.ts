import { readJson } from '@/core/util/readJson'
import { storage } from '@/platform/storage'
import { storageKeys } from './storageKeys'

/** A switch that the phone remembers as `{ [member]: false }`. It is on until the user turns it off. */
const storedSwitch = (key: string, member: string) => ({
  async get() {
    const text = await storage.getItem(key).catch(() => null)
    return readJson<Record<string, boolean>>(text)?.[member] ?? true
  },
  set: (isOn: boolean) => storage.setItem(key, JSON.stringify({ [member]: isOn })).catch(console.warn),
})

/** Whether the phone shows push messages at all, as the user last chose. */
export const pushSetting = storedSwitch(storageKeys.PUSH_SETTING_KEY, 'isOn')

/** Whether the app may recommend by what it knows of the user. */
export const privacySetting = storedSwitch(storageKeys.PRIVACY_SETTING_KEY, 'on')
