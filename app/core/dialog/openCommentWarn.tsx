import { http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { oneAtATime } from '@/core/util/oneAtATime'
import { AlertView } from './AlertView'
import { withLateLoading } from './loading'
import { message } from './message'

const TEXT =
  '应国家法规对于账号实名的要求，进行下一步操作前，需要先完成手机绑定。绑定后我们将在24小时内审核！请耐心等待！'

let lastNext: (() => void) | undefined

/**
 * The gate before anything is published: goes on to `next` once the user has bound a phone number.
 * Who taps something else in the meantime goes on with that.
 */
export function openCommentWarn(next?: () => void) {
  lastNext = next
  return askForPhone()
}

const askForPhone = oneAtATime(async () => {
  const { code, msg, data } = await withLateLoading(
    http.getOnTap<{ isBindPhone?: boolean } | null>('/bind/getBriefCommunityBind'),
  )
  if (code !== 0) return message(msg)
  if (data?.isBindPhone) {
    lastNext?.()
    return
  }
  page.showView(
    <AlertView
      mode="alertVertical"
      title="设置手机号"
      text={TEXT}
      buttons={[{ text: '去绑定手机', onPress: () => page.go('/register?type=binding') }, { text: '取消' }]}
    />,
  )
})
