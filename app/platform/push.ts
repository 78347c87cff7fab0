import { requireOptionalNativeModule } from 'expo'
import { MODE_BASIC, privacyModule } from './privacy'

interface PushSdk {
  init(): void
  /** The listener receives every notification that the user opens, the one that launched the app included. */
  setListener(listener: (payload: unknown) => void): void
  /** Ties the device to a user, whom the service then reaches by the alias. */
  setAlias(alias: string, type: string): Promise<unknown>
  removeAlias(alias: string, type: string): Promise<unknown>
  /** May be empty while there is none. */
  getDeviceToken(): Promise<string>
  enable(): void
  disable(): void
}

let listener: (payload: unknown) => void
let isOn = true

const isBasic = async () => (await privacyModule.getMode()) === MODE_BASIC

/** Opens a notification from the browser's console: `openNotification({ extra: { url: 'recipe/1' } })` */
async function openNotification(payload: unknown) {
  if (isOn && !(await isBasic())) listener(payload)
}

export const pushSdk: PushSdk = requireOptionalNativeModule<PushSdk>('PushModule') ?? {
  init() {
    Object.assign(globalThis, { openNotification })
  },
  setListener(next) {
    listener = next
  },
  setAlias: async () => {},
  removeAlias: async () => {},
  getDeviceToken: async () => ((await isBasic()) ? '' : 'simulated-device'),
  enable() {
    isOn = true
  },
  disable() {
    isOn = false
  },
}
