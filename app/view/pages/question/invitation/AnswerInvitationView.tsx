import { ListView } from '@/components/ui/ListView'
import { LiveSearchBar } from '@/components/ui/LiveSearchBar'
import { resultProps, SearchPage } from '@/components/ui/SearchPage'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { useStable } from '@/core/util/useStable'
import type { AnswerInvitationController } from './AnswerInvitationController'
import { InviteUserCell } from './InviteUserCell'

export function AnswerInvitationView({ userData, action }: PageProps<AnswerInvitationController>) {
  const invite = useStable((key: RowKey) => action('invite', key))
  return (
    <SearchPage
      field={
        <LiveSearchBar
          placeholder="搜索你想邀请的人"
          autoFocus
          // Who empties the field sees the proposals again at once.
          onTextChange={(text) => !text && action('fetch')}
          onSearch={(keyword) => action('getMoreClient', keyword)}
        />
      }
    >
      <ListView {...resultProps(userData)} cell={InviteUserCell} action={invite} onTop={undefined} />
    </SearchPage>
  )
}
