import { confirm } from '@/core/dialog/confirm'
import { http } from '@/core/http/http'
import { everywhere, type Subject } from '@/core/list/everywhere'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'

/** How the service refuses what it no longer has. Its code is that of any refusal. */
const GONE = /不存在或已(删除|下架)$/

/**
 * Deletes what the subject names, and takes it out of all open lists: `deleteRecord('/dish/del', { contentId })`.
 * Gives whether it is gone. So it is, too, when the service no longer has it: the answer to an earlier try may have
 * been lost. Otherwise the user has read why.
 */
export async function deleteRecord(path: string, subject: Subject) {
  const { code, msg } = await http.post(path, subject)
  const isGone = code === 0 || GONE.test(msg)
  if (isGone) everywhere.remove(subject)
  else message(msg)
  return isGone
}

/**
 * Asks the author, deletes by `send`, and leaves so many screens that show what is gone:
 *
 *     askAndDelete(this, '确认删除该作品，不可回退操作？！', () => deleteRecord('/dish/del', { contentId }))
 */
export function askAndDelete(
  screen: { isOnTop(): boolean },
  question: string,
  send: () => Promise<boolean>,
  screens = 1,
) {
  confirm(question, async () => {
    if (!(await withLoading(send()))) return
    message('删除成功')
    if (screen.isOnTop()) page.back(screens)
  })
}
