import { StyleSheet } from 'react-native'
import { ListView } from '@/components/ui/ListView'
import { SearchInputBar } from '@/components/ui/SearchInputBar'
import { getSearchListProps, SearchPage } from '@/components/ui/SearchPage'
import type { PageProps } from '@/core/framework/Views'
import { rpx } from '@/core/style/rpx'
import { NothingFound } from '../NothingFound'
import { SearchItemCell } from '../SearchItemCell'
import type { SearchClientController } from './SearchClientController'

export function SearchUserRecipesView({ recipeData, hasCurrentResults, action }: PageProps<SearchClientController>) {
  return (
    <SearchPage
      field={
        <SearchInputBar
          placeholder="搜索我的食谱"
          autoFocus
          onTextChange={(text) => action('onKeywordChange', text)}
          onSend={() => action('fetch')}
        />
      }
    >
      {recipeData && (
        <ListView
          {...getSearchListProps(recipeData)}
          cell={SearchItemCell}
          contentContainerStyle={styles.rows}
          renderEmpty={() => (hasCurrentResults ? <NothingFound /> : null)}
          onTop={undefined}
        />
      )}
    </SearchPage>
  )
}

const styles = StyleSheet.create({ rows: { paddingBottom: rpx(120) } })
