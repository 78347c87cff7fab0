import { StyleSheet } from 'react-native'
import { DebouncedSearchBar } from '@/components/ui/DebouncedSearchBar'
import { ListView } from '@/components/ui/ListView'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { getSearchListProps, SearchPage } from '@/components/ui/SearchPage'
import { LoadingView } from '@/core/dialog/LoadingView'
import type { PageProps } from '@/core/framework/Views'
import type { PageState } from '@/core/list/PageHelper'
import { removeQuotes } from '@/core/list/SearchList'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { useStableCallback } from '@/core/util/useStableCallback'
import { KeywordSection } from '../KeywordSection'
import { KeywordTags } from '../KeywordTags'
import { GoodsCard } from './GoodsCard'
import type { GoodsItem } from './goods'
import { KeywordGrid } from './KeywordGrid'
import type { SearchItemsController } from './SearchItemsController'

export function SearchGoodsView({
  value,
  itemData,
  lastestData,
  popularData,
  action,
}: PageProps<SearchItemsController>) {
  const visit = useStableCallback((taobaoItemId: number) => action('visitTaobao', taobaoItemId))
  const search = (keyword: string) => action('fetch', keyword)
  return (
    <SearchPage
      field={
        <DebouncedSearchBar
          value={value}
          autoFocus
          onTextChange={(text) => action('onKeywordChange', text)}
          onSearch={search}
        />
      }
    >
      {removeQuotes(value).trim() ? (
        <GoodsList goods={itemData} visit={visit} />
      ) : (
        <PageScrollView keyboardDismissMode="on-drag">
          {lastestData.length > 0 && (
            <KeywordSection
              title="历史搜索"
              button={
                <Text style={styles.clear} onPress={() => action('clearHistory')}>
                  清除历史记录
                </Text>
              }
            >
              <KeywordTags itemsData={lastestData} onPress={search} />
            </KeywordSection>
          )}
          {popularData.length > 0 && (
            <KeywordSection title="热门搜索">
              <KeywordGrid itemsData={popularData} onPress={search} />
            </KeywordSection>
          )}
        </PageScrollView>
      )}
    </SearchPage>
  )
}

const GoodsList = ({ goods, visit }: { goods?: PageState<GoodsItem>; visit(taobaoItemId: number): void }) =>
  goods ? (
    <ListView
      {...getSearchListProps(goods)}
      cell={GoodsCard}
      cellProps={{ visit }}
      numColumns={2}
      style={styles.goods}
      columnWrapperStyle={styles.row}
    />
  ) : (
    <LoadingView />
  )

const styles = StyleSheet.create({
  /** The background is visible between the cards and separates them. */
  goods: { backgroundColor: common.color.backgroundColor },
  clear: { fontSize: 13, color: '#999' },
  row: { justifyContent: 'space-between', paddingHorizontal: 4 },
})
