import { confirm } from '@/core/dialog/confirm'
import { http } from '@/core/http/http'
import { mountedLists, type RecordSelector } from '@/core/list/mountedLists'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'

/** Matches the server's error message for content that no longer exists. There is no error code for this case. */
const GONE_MESSAGE_PATTERN = /不存在或已(删除|下架)$/

/**
 * Deletes the content with the given id, and removes it from all lists in the app. Resolves to true if the content is
 * gone. This includes content that the server no longer has: an earlier request may have deleted it, and only the
 * response was lost. Otherwise the user has seen an error message.
 *
 *     deleteRecord('/dish/del', { contentId })
 */
export async function deleteRecord(path: string, subject: RecordSelector) {
  const { code, msg } = await http.post(path, subject)
  const isGone = code === 0 || GONE_MESSAGE_PATTERN.test(msg)
  if (isGone) mountedLists.removeRecord(subject)
  else message(msg)
  return isGone
}

/**
 * Asks for confirmation, calls `send` to delete something, and closes the screen that shows it. `screenCount` is the
 * number of screens to close.
 *
 *     confirmAndDelete(this, '确认删除该作品，不可回退操作？！', () => deleteRecord('/dish/del', { contentId }))
 */
export function confirmAndDelete(
  screen: { isOnTop(): boolean },
  question: string,
  send: () => Promise<boolean>,
  screenCount = 1,
) {
  confirm(question, async () => {
    if (!(await withLoading(send()))) return
    message('删除成功')
    if (screen.isOnTop()) page.back(screenCount)
  })
}
