import { StyleSheet } from 'react-native'
import { ListView } from '@/components/ui/ListView'
import { LiveSearchBar } from '@/components/ui/LiveSearchBar'
import { ScrollPage } from '@/components/ui/ScrollPage'
import { resultProps, SearchPage } from '@/components/ui/SearchPage'
import { LoadingView } from '@/core/dialog/LoadingView'
import type { PageProps } from '@/core/framework/Views'
import type { PageState } from '@/core/list/PageHelper'
import { toKeyword } from '@/core/list/SearchList'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { useStable } from '@/core/util/useStable'
import { KeywordSection } from '../KeywordSection'
import { KeywordTags } from '../KeywordTags'
import { GoodsCard } from './GoodsCard'
import type { GoodsItem } from './goods'
import { KeywordGrid } from './KeywordGrid'
import type { SearchItemsController } from './SearchItemsController'

export function SearchItemsView({
  value,
  itemData,
  lastestData,
  popularData,
  action,
}: PageProps<SearchItemsController>) {
  const visit = useStable((taobaoItemId: number) => action('visitTaobao', taobaoItemId))
  const search = (keyword: string) => action('fetch', keyword)
  return (
    <SearchPage
      field={
        <LiveSearchBar
          value={value}
          autoFocus
          onTextChange={(text) => action('onKeywordChange', text)}
          onSearch={search}
        />
      }
    >
      {toKeyword(value).trim() ? (
        <Goods goods={itemData} visit={visit} />
      ) : (
        <ScrollPage keyboardDismissMode="on-drag">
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
        </ScrollPage>
      )}
    </SearchPage>
  )
}

const Goods = ({ goods, visit }: { goods?: PageState<GoodsItem>; visit(taobaoItemId: number): void }) =>
  goods ? (
    <ListView
      {...resultProps(goods)}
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
  /** It parts the cards. */
  goods: { backgroundColor: common.color.backgroundColor },
  clear: { fontSize: 13, color: '#999' },
  row: { justifyContent: 'space-between', paddingHorizontal: 4 },
})
