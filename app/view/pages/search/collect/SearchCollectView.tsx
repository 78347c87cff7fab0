import { StyleSheet } from 'react-native'
import { ListView } from '@/components/ui/ListView'
import { SearchInputBar } from '@/components/ui/SearchInputBar'
import { getSearchListProps, SearchPage } from '@/components/ui/SearchPage'
import { TabBar } from '@/components/ui/TabBar'
import type { PageProps } from '@/core/framework/Views'
import { rpx } from '@/core/style/rpx'
import { NothingFound } from '../NothingFound'
import { SearchItemCell } from '../SearchItemCell'
import type { SearchCollectController } from './SearchCollectController'

const TABS = ['食谱', '食单', '问答', '文章'].map((tabLabel) => ({ tabLabel }))

export function SearchCollectView({
  value,
  index,
  content,
  hasCurrentResults,
  action,
}: PageProps<SearchCollectController>) {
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
      {/* TabBar also calls `onIndexChange` when it mounts. This starts the search for the keyword in the URL. */}
      <TabBar
        itemsData={TABS}
        selectedIndex={index}
        onIndexChange={(tab) => action('fetch', tab)}
        tabWidth={rpx(600)}
        contentContainerStyle={styles.strip}
      />
      {content && (
        <ListView
          {...getSearchListProps(content)}
          key={index}
          cell={SearchItemCell}
          renderEmpty={() => (hasCurrentResults ? <NothingFound /> : null)}
          onTop={undefined}
        />
      )}
    </SearchPage>
  )
}

const styles = StyleSheet.create({ strip: { width: rpx(600) } })
