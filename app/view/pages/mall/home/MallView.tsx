import { StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { LoadingOrError } from '@/components/ui/Loading'
import { LongList } from '@/components/ui/LongList'
import { NavBar } from '@/components/ui/NavBar'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { TextButton } from '@/components/ui/TextButton'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { createMallGridEntries, type MallGridEntry } from './createMallGridEntries'
import { MallGoodsTile } from './MallGoodsTile'
import type { MallHomeController } from './MallHomeController'
import { MallNoticeRow } from './MallNoticeRow'
import { categoryLayouts } from './mallTypes'

function renderEntry({ item: entry }: { item: MallGridEntry }) {
  switch (entry.type) {
    case categoryLayouts.banner:
      return <Banner itemsData={entry.data} width={common.size.width} style={styles.banner} />
    case categoryLayouts.notices:
      return <MallNoticeRow data={entry.data} isFirst={entry.itemIndex === 0} />
    case categoryLayouts.goods:
      return <MallGoodsTile data={entry.data} style={entry.itemIndex % 2 ? styles.right : styles.left} />
    case 'sectionTitle':
      return <SectionTitle title={entry.data} style={styles.title} />
    case 'sectionPadding':
      return null
  }
}

const renderNothing = () => <View />

export function MallView({ shop, loading, action }: PageProps<MallHomeController>) {
  const categories = shop.get('category')
  return (
    <View style={styles.page}>
      <NavBar title="Mulbo商城" left={{ type: 'back' }} />
      <View style={styles.goods}>
        {categories ? (
          <LongList
            data={{ data: createMallGridEntries(categories) }}
            numColumns={2}
            renderItem={renderEntry}
            renderEmpty={renderNothing}
            onTop={() => action('fetch')}
          />
        ) : (
          <LoadingOrError {...loading} />
        )}
      </View>
      <View style={styles.bar}>
        <Text style={styles.point}>可用Mulbo：{shop.get('trueTotalPoint') ?? '--'}</Text>
        <TextButton
          title="兑换记录"
          type="solid"
          style={styles.records}
          onPress={() => void page.go('/mall/order/history')}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  goods: { flex: 1 },
  banner: { marginTop: 0 },
  title: { width: rpx(750) },
  left: { marginLeft: rpx(30) },
  right: { marginLeft: rpx(20) },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: rpx(98) + common.bottomSpace,
    paddingBottom: common.bottomSpace,
    paddingHorizontal: rpx(30),
    borderTopWidth: 1 / common.pixelRatio,
    borderTopColor: colors.grayB,
  },
  point: { fontSize: rpx(28), color: colors.black31 },
  records: { width: rpx(180) },
})
