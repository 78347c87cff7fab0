import { StyleSheet } from 'react-native'
import { ListView } from '@/components/ui/ListView'
import { LiveSearchBar } from '@/components/ui/LiveSearchBar'
import { ScrollPage } from '@/components/ui/ScrollPage'
import { resultProps, SearchPage } from '@/components/ui/SearchPage'
import { LoadingView } from '@/core/dialog/LoadingView'
import { Views } from '@/core/framework/Views'
import { toKeyword } from '@/core/list/SearchList'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { KeywordSection } from '../KeywordSection'
import { KeywordTags } from '../KeywordTags'
import { GoodsCard } from './GoodsCard'
import { KeywordGrid } from './KeywordGrid'
import type { SearchItemsController } from './SearchItemsController'

export const SearchItemsView = Views.createClass<SearchItemsController>()({
  fetch(keyword: string) {
    this.action('fetch', keyword)
  },
  visit(taobaoItemId: number) {
    this.action('visitTaobao', taobaoItemId)
  },

  render() {
    const { value } = this.props
    return (
      <SearchPage
        field={
          <LiveSearchBar
            value={value}
            autoFocus
            onTextChange={(text) => this.action('onKeywordChange', text)}
            onSearch={this.fetch}
          />
        }
      >
        {toKeyword(value).trim() ? this.renderGoods() : this.renderKeywords()}
      </SearchPage>
    )
  },

  renderGoods() {
    const { itemData } = this.props
    if (!itemData) return <LoadingView />
    return (
      <ListView
        {...resultProps(itemData)}
        cell={GoodsCard}
        cellProps={{ visit: this.visit }}
        numColumns={2}
        style={styles.goods}
        columnWrapperStyle={styles.row}
      />
    )
  },

  renderKeywords() {
    const { lastestData, popularData } = this.props
    return (
      <ScrollPage keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled">
        {lastestData.length > 0 && (
          <KeywordSection
            title="历史搜索"
            button={
              <Text style={styles.clear} onPress={() => this.action('clearHistory')}>
                清除历史记录
              </Text>
            }
          >
            <KeywordTags itemsData={lastestData} onPress={this.fetch} />
          </KeywordSection>
        )}
        {popularData.length > 0 && (
          <KeywordSection title="热门搜索">
            <KeywordGrid itemsData={popularData} onPress={this.fetch} />
          </KeywordSection>
        )}
      </ScrollPage>
    )
  },
})

const styles = StyleSheet.create({
  /** It parts the cards. */
  goods: { backgroundColor: common.color.backgroundColor },
  clear: { fontSize: 13, color: '#999' },
  row: { justifyContent: 'space-between', paddingHorizontal: 4 },
})
