import { requireOptionalNativeModule } from 'expo'
import type { SharePayload } from './sharePayload'
import { createSimulatedApp } from './simulatedApp'

interface Weibo {
  /** Opens a new post in Weibo with `desc` as its text and the picture at `imgUrl`. */
  share(payload: SharePayload): Promise<unknown>
}

const simulatedApp = createSimulatedApp('微博')

export const weiboModule: Weibo = requireOptionalNativeModule<Weibo>('WeiboModule') ?? {
  share: ({ desc }) => simulatedApp.ask(desc, ['发布']),
}
