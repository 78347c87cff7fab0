import { shareSDK } from '@/core/share/shareSDK'
import { message } from '@/core/util/message'
import { closeLoginFlow } from './loginFlow'

/** Logs the user in with WeChat, then closes the login pages. */
export function logInByWechat() {
  shareSDK.wxLogin(() => {
    message('登录成功')
    closeLoginFlow()
  })
}
