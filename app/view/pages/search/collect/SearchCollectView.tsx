import { StyleSheet } from 'react-native'
import { ListView } from '@/components/ui/ListView'
import { SearchInputBar } from '@/components/ui/SearchInputBar'
import { resultProps, SearchPage } from '@/components/ui/SearchPage'
import { TabBar } from '@/components/ui/TabBar'
import { Views } from '@/core/framework/Views'
import { rpx } from '@/core/style/rpx'
import { NothingFound } from '../NothingFound'
import { SearchItemCell } from '../SearchItemCell'
import type { SearchCollectController } from './SearchCollectController'

const TABS = ['食谱', '食单', '问答', '文章'].map((tabLabel) => ({ tabLabel }))

export const SearchCollectView = Views.createClass<SearchCollectController>()({
  render() {
    const { value, index, content, isSearched } = this.props
    return (
      <SearchPage
        field={
          <SearchInputBar
            defaultValue={value}
            placeholder="搜索收藏内容"
            autoFocus
            onTextChange={(text) => this.action('onKeywordChange', text)}
            onSend={() => this.action('fetch')}
          />
        }
      >
        {/* The bar reports its first tab, too: that begins the search for a keyword from the address. */}
        <TabBar
          itemsData={TABS}
          selectedIndex={index}
          onIndexChange={(tab) => this.action('fetch', tab)}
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
  },
})

const styles = StyleSheet.create({ strip: { width: rpx(600) } })
