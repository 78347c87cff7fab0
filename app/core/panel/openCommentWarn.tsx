import { AlertView } from '@/core/dialog/AlertView'
import { http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'

const BIND_PHONE_TEXT =
  '应国家法规对于账号实名的要求，进行下一步操作前，需要先完成手机绑定。绑定后我们将在24小时内审核！请耐心等待！'

/**
 * Called before the user publishes anything, which requires a phone number by law. If the user has bound one, calls
 * `next` and resolves to its result. Otherwise, asks the user to bind one and resolves to undefined.
 */
export async function openCommentWarn<Result>(next?: () => Result): Promise<Awaited<Result> | undefined> {
  const answer = await page.loadBeforeOpening(
    http.getOnTap<{ isBindPhone?: boolean } | null>('/bind/getBriefCommunityBind'),
  )
  if (!answer) return
  if (answer.code !== 0) return void message(answer.msg)
  if (answer.data?.isBindPhone) return await next?.()
  page.showView(
    <AlertView
      mode="alertVertical"
      title="设置手机号"
      text={BIND_PHONE_TEXT}
      buttons={[{ text: '去绑定手机', onPress: () => page.go('/register?type=binding') }, { text: '取消' }]}
    />,
  )
}
