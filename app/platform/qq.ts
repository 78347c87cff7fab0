import { requireOptionalNativeModule } from 'expo'
import type { SharePayload } from './sharePayload'
import { createSimulatedApp } from './simulatedApp'
import { simulatedUsers } from './simulatedUsers'

interface QQ {
  /** Resolves to an access token with which the server logs the user in. */
  auth(): Promise<string>
  share(payload: SharePayload): Promise<unknown>
  isAppInstalled(): Promise<boolean>
}

const simulatedApp = createSimulatedApp('QQ')

export const qq: QQ = requireOptionalNativeModule<QQ>('QqModule') ?? {
  auth: () => simulatedApp.logIn(simulatedUsers.qq),
  share: ({ title }) => simulatedApp.ask(`分享「${title}」`, ['发送']),
  isAppInstalled: simulatedApp.isInstalled,
}
