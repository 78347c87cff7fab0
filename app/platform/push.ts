import { requireOptionalNativeModule } from 'expo'
import { MODE_BASIC, privacyModule } from './privacy'

interface PushSdk {
  init(): void
  /** The listener is called with each notification that the user opens, including the one that launched the app. */
  setListener(listener: (payload: unknown) => void): void
  /** Links this device to a user: the server sends their notifications to the alias. */
  setAlias(alias: string, type: string): Promise<unknown>
  removeAlias(alias: string, type: string): Promise<unknown>
  /** Resolves to the push service's id of this device, or to "" if it has none yet. */
  getDeviceToken(): Promise<string>
  enable(): void
  disable(): void
}

let listener: (payload: unknown) => void
let isPushEnabled = true

const isBasic = async () => (await privacyModule.getMode()) === MODE_BASIC

/**
 * Simulates opening a notification. Call it in the browser's console:
 * `openNotification({ extra: { url: 'recipe/1' } })`
 */
async function openNotification(payload: unknown) {
  if (isPushEnabled && !(await isBasic())) listener(payload)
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
    isPushEnabled = true
  },
  disable() {
    isPushEnabled = false
  },
}
