import { requireOptionalNativeModule } from 'expo'
import type { SharePayload } from './sharePayload'
import { createSimulatedApp } from './simulatedApp'
import { simulatedUsers } from './simulatedUsers'

/** An order from the server, with the field names that WeChat's SDK expects. */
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
  /** Resolves to a code with which the server logs the user in. */
  auth(): Promise<string>
  share(payload: SharePayload): Promise<unknown>
  /**
   * Opens WeChat to pay the order. Resolves if it was paid. Otherwise rejects, with the code `USER_CANCELLED_CODE` if
   * the user went back.
   */
  pay(order: WechatOrder): Promise<unknown>
  isAppInstalled(): Promise<boolean>
  launchMiniApp(program: { type: number; userName: string; path: string }): void
  openQrScan(): void
}

const simulatedApp = createSimulatedApp('微信')

export const wechat: Wechat = requireOptionalNativeModule<Wechat>('WechatModule') ?? {
  auth: () => simulatedApp.logIn(simulatedUsers.wechat),
  share: ({ title }) => simulatedApp.ask(`分享「${title}」`, ['发送']),
  pay: ({ prepayId }) => simulatedApp.pay(prepayId),
  isAppInstalled: simulatedApp.isInstalled,
  launchMiniApp: ({ userName, path }) => simulatedApp.show(`小程序 ${userName}\n${path}`),
  openQrScan: () => simulatedApp.show('扫一扫'),
}
