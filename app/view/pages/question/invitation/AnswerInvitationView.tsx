import { ListView } from '@/components/ui/ListView'
import { LiveSearchBar } from '@/components/ui/LiveSearchBar'
import { resultProps, SearchPage } from '@/components/ui/SearchPage'
import { Views } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import type { AnswerInvitationController } from './AnswerInvitationController'
import { InviteUserCell } from './InviteUserCell'

export const AnswerInvitationView = Views.createClass<AnswerInvitationController>()({
  invite(key: RowKey) {
    this.action('invite', key)
  },
  /** Who empties the field sees the proposals again at once. */
  type(text: string) {
    if (!text) this.action('fetch')
  },

  render() {
    return (
      <SearchPage
        field={
          <LiveSearchBar
            placeholder="搜索你想邀请的人"
            autoFocus
            onTextChange={this.type}
            onSearch={(keyword) => this.action('getMoreClient', keyword)}
          />
        }
      >
        <ListView {...resultProps(this.props.userData)} cell={InviteUserCell} action={this.invite} onTop={undefined} />
      </SearchPage>
    )
  },
})
