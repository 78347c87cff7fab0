import { requireOptionalNativeModule } from 'expo'
import type { SharePayload } from './sharePayload'
import { simulatedApp } from './simulatedApp'

interface Weibo {
  /** Posts the description as the text, with the picture. */
  share(payload: SharePayload): Promise<unknown>
}

const app = simulatedApp('微博')

export const weiboModule: Weibo = requireOptionalNativeModule<Weibo>('WeiboModule') ?? {
  share: ({ desc }) => app.ask(desc, ['发布']),
}
