import { ListView, listProps } from '@/components/ui/ListView'
import { LiveSearchBar } from '@/components/ui/LiveSearchBar'
import { NavBar } from '@/components/ui/NavBar'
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
      <>
        <NavBar
          left={{ type: 'back' }}
          title={() => (
            <LiveSearchBar
              placeholder="搜索你想邀请的人"
              autoFocus
              onTextChange={this.type}
              onSearch={(keyword) => this.action('getMoreClient', keyword)}
              style={{ marginRight: 15 }}
            />
          )}
          right={() => null}
        />
        <ListView
          {...listProps(this.props.userData)}
          cell={InviteUserCell}
          action={this.invite}
          onTop={undefined}
          keyboardShouldPersistTaps="handled"
        />
      </>
    )
  },
})
