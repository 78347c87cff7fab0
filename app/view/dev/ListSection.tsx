import { List } from 'immutable'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { type ListCellProps, ListView } from '@/components/ui/ListView'
import { LiveSearchBar } from '@/components/ui/LiveSearchBar'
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
import { Specimen } from './Specimen'

interface Bake {
  key: number
  title: string
  image: string
  link: string
}

const NAMES = {
  cookie: '曲奇',
  cupcake: '纸杯蛋糕',
  doughnut: '甜甜圈',
  croissant: '可颂',
  pretzel: '碱水结',
  bagel: '贝果',
}

function bake(key: number) {
  const [name, title] = Object.entries(NAMES)[key % 6]
  const image = `${settings.host}/cdn/scene.${name}.${key % 60}?750X420`
  return toImmutable<Bake>({ key, title: `${title} ${key + 1}`, image, link: key % 2 ? `recipe/${key}` : '' })
}

const bakes = List(Array.from({ length: 1000 }, (_, key) => bake(key)))
const kinds = List([...Object.values(NAMES), '戚风', '玛德琳', '司康', '泡芙']).map((title, key) =>
  toImmutable({ title, key }),
)

/** What the list below the samples does. */
const lists = [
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

/** The controls that stand above lists, and a list of 1,000 pictures to see and measure how it scrolls. */
export function ListSection() {
  const [chosen, setChosen] = useState(0)
  const { tabLabel, ...list } = lists[chosen]
  return (
    <ListView
      {...list}
      cell={BakeCell}
      onTop={() => delay(1500)}
      onBottom={() => delay(1000)}
      endHidden={false}
      scrollTopButtonHidden={false}
      renderHeader={list.itemsData.isEmpty() ? undefined : () => <Samples />}
    >
      <TabBar itemsData={lists} lineWidth={30} onIndexChange={setChosen} />
    </ListView>
  )
}

function Samples() {
  const [kind, setKind] = useState(8)
  return (
    <>
      <Specimen label="ScrollTabStrip">
        <ScrollTabStrip itemsData={kinds} selectedIndex={kind} onPress={setKind} showShadow />
      </Specimen>
      <Specimen label="SearchBar, SearchInputBar, LiveSearchBar">
        <View style={styles.search}>
          <SearchBar />
          <SearchInputBar defaultValue="可颂" />
          <LiveSearchBar onSearch={(text) => dialog.message(`onSearch ${text}`)} />
        </View>
      </Specimen>
      <Specimen label="Banner, paginationRight">
        <Banner itemsData={bakes.take(4)} width={rpx(678)} scale={35 / 69} type="paginationRight" />
      </Specimen>
      <Specimen label="Banner">
        <Banner itemsData={bakes.slice(4, 7)} style={styles.banner} />
      </Specimen>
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
