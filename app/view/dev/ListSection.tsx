/*
 * Shows the list view in four states, with search bars, tab strips and banners in its header. The
 * rows are generated once when the module loads, and the tabs, lists and banners all take theirs
 * from that one immutable list. The chosen tab selects a set of props that is spread onto the list
 * view.
 */
import { List } from 'immutable'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { DebouncedSearchBar } from '@/components/ui/DebouncedSearchBar'
import { type ListCellProps, ListView } from '@/components/ui/ListView'
import { ScrollTabStrip } from '@/components/ui/ScrollTabStrip'
import { SearchBar } from '@/components/ui/SearchBar'
import { SearchInputBar } from '@/components/ui/SearchInputBar'
import { TabBar } from '@/components/ui/TabBar'
import { ScaleImage } from '@/core/image/ScaleImage'
import { dialog } from '@/core/panel/dialog'
import { settings } from '@/core/settings'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { delay } from '@/core/util/delay'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { Example } from './Example'

/**
 * A generated row. `link` is an empty string for rows that lead nowhere.
 */
interface Bake {
  key: number
  title: string
  image: string
  link: string
}

/**
 * The keys become part of the picture names and the values are the titles. `createBake` counts on
 * exactly six entries, and the tab strip reuses the titles.
 */
const BAKE_TITLES = {
  cookie: '曲奇',
  cupcake: '纸杯蛋糕',
  doughnut: '甜甜圈',
  croissant: '可颂',
  pretzel: '碱水结',
  bagel: '贝果',
}

/**
 * Key 7 gives 7 % 6 = 1, so the cupcake: picture `cupcake.7`, title '纸杯蛋糕 8' and link `recipe/7`.
 * Even keys get no link. Since 60 is a multiple of 6, key 67 has the same picture as key 7, so the
 * 1,000 rows share 60 pictures.
 */
function createBake(key: number) {
  const [name, title] = Object.entries(BAKE_TITLES)[key % 6]
  const image = `${settings.host}/cdn/scene.${name}.${key % 60}?750X420`
  return toImmutable<Bake>({ key, title: `${title} ${key + 1}`, image, link: key % 2 ? `recipe/${key}` : '' })
}

/**
 * Built outside the component, so renders reuse the same rows. `take`, `slice` and `clear` return
 * new lists and leave this one whole for its other users.
 */
const bakes = List(Array.from({ length: 1000 }, (_, key) => createBake(key)))
/**
 * The six titles and four more make ten tabs, so the strip has more to scroll and the initial
 * index 8 in `ListHeader` exists.
 */
const bakeKindTabs = List([...Object.values(BAKE_TITLES), '戚风', '玛德琳', '司康', '泡芙']).map((title, key) =>
  toImmutable({ title, key }),
)

/**
 * Each tab shows the list in another state: 1,000 rows, no rows, and a failed request with or without rows that were
 * loaded before.
 */
const listStateTabs = [
  { tabLabel: '一千行', itemsData: bakes },
  { tabLabel: '空', itemsData: bakes.clear() },
  { tabLabel: '加载失败', badage: 2, itemsData: bakes.take(3), hasMore: true, hasFailed: true },
  { tabLabel: '首次失败', itemsData: bakes.clear(), hasMore: true, hasFailed: true },
]

const BakeCell = ({ data }: ListCellProps<Immutable<Bake>>) => (
  <View style={styles.cell}>
    <ScaleImage image={data.get('image')} width={rpx(200)} style={styles.image} />
    <Text style={styles.title}>{data.get('title')}</Text>
  </View>
)

/** Search bars, tabs and banners, above a list of 1,000 rows with pictures for testing how smoothly it scrolls. */
export function ListSection() {
  const [chosen, setChosen] = useState(0)
  // Takes the tab's label out, so that only the remaining fields reach ListView as props. `onTop`
  // and `onBottom` just wait 1.5 seconds and 1 second, so the loading states can be seen but no
  // rows are added. The header is left out for the two tabs without rows.
  const { tabLabel, ...list } = listStateTabs[chosen]
  return (
    <ListView
      {...list}
      cell={BakeCell}
      onTop={() => delay(1500)}
      onBottom={() => delay(1000)}
      endHidden={false}
      scrollTopButtonHidden={false}
      renderHeader={list.itemsData.isEmpty() ? undefined : () => <ListHeader />}
    >
      <TabBar itemsData={listStateTabs} lineWidth={30} onIndexChange={setChosen} />
    </ListView>
  )
}

/**
 * A component of its own, so that choosing a kind renders only the header again and not the
 * section with its list. The banners take rows 0 to 3 and 4 to 6, so they share no picture.
 */
function ListHeader() {
  // Starts at '司康', the second to last tab, to show whether the strip brings a distant selection
  // into view.
  const [kind, setKind] = useState(8)
  return (
    <>
      <Example label="ScrollTabStrip">
        <ScrollTabStrip itemsData={bakeKindTabs} selectedIndex={kind} onPress={setKind} showShadow />
      </Example>
      <Example label="SearchBar, SearchInputBar, DebouncedSearchBar">
        <View style={styles.search}>
          <SearchBar />
          <SearchInputBar defaultValue="可颂" />
          <DebouncedSearchBar onSearch={(text) => dialog.message(`onSearch ${text}`)} />
        </View>
      </Example>
      <Example label="Banner, paginationRight">
        <Banner itemsData={bakes.take(4)} width={rpx(678)} scale={35 / 69} type="paginationRight" />
      </Example>
      <Example label="Banner">
        <Banner itemsData={bakes.slice(4, 7)} style={styles.banner} />
      </Example>
    </>
  )
}

const styles = StyleSheet.create({
  cell: { flexDirection: 'row', alignItems: 'center', padding: rpx(24), backgroundColor: '#fff' },
  image: { borderRadius: rpx(8) },
  title: { marginLeft: rpx(24), fontSize: rpx(32), color: colors.black31 },
  search: { gap: 10, padding: 15, backgroundColor: '#fff' },
  banner: { marginBottom: rpx(20) },
})
