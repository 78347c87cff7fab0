import { shareSDK } from '@/core/share/shareSDK'
import { message } from '@/core/util/message'
import { closeLoginFlow } from './loginFlow'

export function logInByWechat() {
  shareSDK.wxLogin(() => {
    message('登录成功')
    closeLoginFlow()
  })
}
