import { NewCommentModal } from '@/components/content/NewCommentModal'
import { BottomButton } from '@/components/ui/BottomButton'
import { EmptyList } from '@/components/ui/EmptyList'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { confirm } from '@/core/dialog/confirm'
import { Views } from '@/core/framework/Views'
import { pushSettingButton } from '../pushSettingButton'
import { RemindCell } from './RemindCell'
import type { RemindListController } from './RemindListController'

const TITLES = { comment: '评论、作业', other: '点赞、收藏、作业', reward: '打赏', question: '问答消息' }

export const RemindListView = Views.createClass<RemindListController>()({
  thankAll() {
    confirm('“一键答谢”将会答谢近三天给你打赏的用户哦！', () => this.action('thankAll'))
  },

  render() {
    const { kind, remindData, newComment } = this.props
    return (
      <>
        <NavBar title={TITLES[kind]} left={{ type: 'back' }} right={pushSettingButton} />
        <ListView
          {...listProps(remindData)}
          cell={RemindCell}
          action={this.action}
          onTop={() => this.action('fetch')}
          renderEmpty={() => <EmptyList text={kind === 'question' ? '去回答一些问题吧～' : undefined} />}
        />
        {kind === 'reward' && <BottomButton title="一键答谢" onPress={this.thankAll} />}
        <NewCommentModal
          newComment={newComment}
          onCommentChange={(comment) => this.action('setNewCommentData', comment)}
          onSend={() => this.action('writeComment')}
        />
      </>
    )
  },
})
