import { FollowClientCell } from '@/components/content/FollowClientCell'
import { ListView } from '@/components/ui/ListView'
import { LiveSearchBar } from '@/components/ui/LiveSearchBar'
import { resultProps, SearchPage } from '@/components/ui/SearchPage'
import { Views } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import type { SearchUserController } from './SearchUserController'

export const SearchUserView = Views.createClass<SearchUserController>()({
  follow(key: RowKey) {
    this.action('follow', key)
  },

  render() {
    const { defaultValue, userData } = this.props
    return (
      <SearchPage
        field={
          <LiveSearchBar
            defaultValue={defaultValue}
            autoFocus
            onSearch={(keyword) => this.action('fetchByKeyword', keyword)}
          />
        }
      >
        {userData && (
          <ListView {...resultProps(userData)} cell={FollowClientCell} action={this.follow} onTop={undefined} />
        )}
      </SearchPage>
    )
  },
})
