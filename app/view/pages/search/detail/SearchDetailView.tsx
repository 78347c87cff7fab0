import { Views } from '@/core/framework/Views'
import type { SearchDetailController } from './SearchDetailController'
import { SearchDetailScreen } from './SearchDetailScreen'

export const SearchDetailView = Views.createClass<SearchDetailController>()({
  render() {
    return <SearchDetailScreen {...this.props} action={this.action} />
  },
})
