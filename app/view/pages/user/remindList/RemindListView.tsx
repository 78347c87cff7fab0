/*
 * Shows the notifications of one kind, with the dialog for writing a reply. The controller
 * provides the list and the draft, and each event goes back to it by method name through `action`,
 * which the cells receive too.
 */
import { NewCommentModal } from '@/components/content/NewCommentModal'
import { BottomButton } from '@/components/ui/BottomButton'
import { EmptyList } from '@/components/ui/EmptyList'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { confirm } from '@/core/dialog/confirm'
import type { PageProps } from '@/core/framework/Views'
import { notificationSettingsButton } from '../notificationSettingsButton'
import { RemindCell } from './RemindCell'
import type { RemindListController } from './RemindListController'

/**
 * Needs a title for each `kind` the controller can have, as the lookup has no fallback.
 */
const PAGE_TITLES = { comment: '评论、作业', other: '点赞、收藏、作业', reward: '打赏', question: '问答消息' }

export function RemindListView({ kind, remindData, newComment, action }: PageProps<RemindListController>) {
  // Asks first, because one tap thanks many users. The controller then fetches the list again, so
  // the rows show their new state.
  const thankAll = () => confirm('“一键答谢”将会答谢近三天给你打赏的用户哦！', () => action('thankAll'))
  // `onTop` runs the same `fetch` as showing the page, so it marks the kind as read as well.
  return (
    <>
      <NavBar title={PAGE_TITLES[kind]} left={{ type: 'back' }} right={notificationSettingsButton} />
      <ListView
        {...getListProps(remindData)}
        cell={RemindCell}
        action={action}
        onTop={() => action('fetch')}
        renderEmpty={() => <EmptyList text={kind === 'question' ? '去回答一些问题吧～' : undefined} />}
      />
      {kind === 'reward' && <BottomButton title="一键答谢" onPress={thankAll} />}
      <NewCommentModal
        newComment={newComment}
        onCommentChange={(comment) => action('setNewCommentData', comment)}
        onSend={() => action('writeComment')}
      />
    </>
  )
}
