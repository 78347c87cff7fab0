import { requireOptionalNativeModule } from 'expo'
import type { SharePayload } from './sharePayload'
import { simulatedApp } from './simulatedApp'
import { simulatedUsers } from './simulatedUsers'

interface QQ {
  /** Gives the access token with which the service logs the user in. */
  auth(): Promise<string>
  share(payload: SharePayload): Promise<unknown>
  isAppInstalled(): Promise<boolean>
}

const app = simulatedApp('QQ')

export const qq: QQ = requireOptionalNativeModule<QQ>('QqModule') ?? {
  auth: () => app.logIn(simulatedUsers.qq),
  share: ({ title }) => app.ask(`分享「${title}」`, ['发送']),
  isAppInstalled: app.isInstalled,
}
