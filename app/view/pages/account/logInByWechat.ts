import { shareSDK } from '@/core/share/shareSDK'
import { message } from '@/core/util/message'
import { leaveLogin } from './loginFlow'

/** Logs the user in through WeChat, and leads on from the login pages. */
export function logInByWechat() {
  shareSDK.wxLogin(() => {
    message('登录成功')
    leaveLogin()
  })
}
