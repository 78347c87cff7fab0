import { requireOptionalNativeModule } from 'expo'
import type { SharePayload } from '@/core/share/shareSDK'
import { simulatedApp } from './simulatedApp'
import { simulatedUsers } from './simulatedUsers'

interface Wechat {
  /** Gives the code with which the service logs the user in. */
  auth(): Promise<string>
  share(payload: SharePayload): Promise<unknown>
  /** Settles when the user is back: only a completed payment resolves. */
  pay(request: object): Promise<unknown>
  isAppInstalled(): Promise<boolean>
  launchMiniApp(program: { type: number; userName: string; path: string }): void
  /** Opens WeChat's own scanner. */
  openQrScan(): void
}

const app = simulatedApp('微信')

export const wechat: Wechat = requireOptionalNativeModule<Wechat>('WechatModule') ?? {
  auth: () => app.logIn(simulatedUsers.wechat),
  share: ({ title }) => app.ask(`分享「${title}」`, ['发送']),
  pay: () => app.ask('微信支付', ['支付']),
  isAppInstalled: async () => true,
  launchMiniApp: ({ userName, path }) => app.show(`小程序 ${userName}\n${path}`),
  openQrScan: () => app.show('扫一扫'),
}
