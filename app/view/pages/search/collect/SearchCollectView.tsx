import { StyleSheet } from 'react-native'
import { ListView } from '@/components/ui/ListView'
import { SearchInputBar } from '@/components/ui/SearchInputBar'
import { resultProps, SearchPage } from '@/components/ui/SearchPage'
import { TabBar } from '@/components/ui/TabBar'
import type { PageProps } from '@/core/framework/Views'
import { rpx } from '@/core/style/rpx'
import { NothingFound } from '../NothingFound'
import { SearchItemCell } from '../SearchItemCell'
import type { SearchCollectController } from './SearchCollectController'

const TABS = ['食谱', '食单', '问答', '文章'].map((tabLabel) => ({ tabLabel }))

export function SearchCollectView({ value, index, content, isSearched, action }: PageProps<SearchCollectController>) {
  return (
    <SearchPage
      field={
        <SearchInputBar
          defaultValue={value}
          placeholder="搜索收藏内容"
          autoFocus
          onTextChange={(text) => action('onKeywordChange', text)}
          onSend={() => action('fetch')}
        />
      }
    >
      {/* The bar reports its first tab, too: that begins the search for a keyword from the address. */}
      <TabBar
        itemsData={TABS}
        selectedIndex={index}
        onIndexChange={(tab) => action('fetch', tab)}
        tabWidth={rpx(600)}
        contentContainerStyle={styles.strip}
      />
      {content && (
        <ListView
          {...resultProps(content)}
          key={index}
          cell={SearchItemCell}
          renderEmpty={() => (isSearched ? <NothingFound /> : null)}
          onTop={undefined}
        />
      )}
    </SearchPage>
  )
}

const styles = StyleSheet.create({ strip: { width: rpx(600) } })
