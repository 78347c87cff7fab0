import { AnswerSearchCell } from '@/components/content/AnswerSearchCell'
import { ListView } from '@/components/ui/ListView'
import { LiveSearchBar } from '@/components/ui/LiveSearchBar'
import { resultProps, SearchPage } from '@/components/ui/SearchPage'
import { Views } from '@/core/framework/Views'
import type { SearchAnswerController } from './SearchAnswerController'

export const SearchAnswerView = Views.createClass<SearchAnswerController>()({
  render() {
    const { defaultValue, answerData } = this.props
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
        {answerData && <ListView {...resultProps(answerData)} cell={AnswerSearchCell} onTop={undefined} />}
      </SearchPage>
    )
  },
})
