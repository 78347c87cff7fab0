import { requireOptionalNativeModule } from 'expo'
import type { SharePayload } from './sharePayload'
import { simulatedApp } from './simulatedApp'
import { simulatedUsers } from './simulatedUsers'

/** An order of the service, under the names that WeChat has for its members. */
interface WechatOrder {
  appId: string
  partnerId: string
  prepayId: string
  package: string
  nonceStr: string
  timeStamp: string
  sign: string
}

interface Wechat {
  /** Gives the code with which the service logs the user in. */
  auth(): Promise<string>
  share(payload: SharePayload): Promise<unknown>
  /** Settles when the user is back: only a completed payment resolves. See `USER_CANCELLED`. */
  pay(order: WechatOrder): Promise<unknown>
  isAppInstalled(): Promise<boolean>
  launchMiniApp(program: { type: number; userName: string; path: string }): void
  /** Opens WeChat's own scanner. */
  openQrScan(): void
}

const app = simulatedApp('微信')

export const wechat: Wechat = requireOptionalNativeModule<Wechat>('WechatModule') ?? {
  auth: () => app.logIn(simulatedUsers.wechat),
  share: ({ title }) => app.ask(`分享「${title}」`, ['发送']),
  pay: ({ prepayId }) => app.pay(prepayId),
  isAppInstalled: app.isInstalled,
  launchMiniApp: ({ userName, path }) => app.show(`小程序 ${userName}\n${path}`),
  openQrScan: () => app.show('扫一扫'),
}
