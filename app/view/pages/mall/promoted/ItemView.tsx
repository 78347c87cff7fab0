import { ScrollView, StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { BottomButton } from '@/components/ui/BottomButton'
import { CaptionTitle } from '@/components/ui/CaptionTitle'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { PromotedPrices } from './PromotedPrices'
import type { PromotedController } from './promotedControllers'
import { ShareNavBar } from './ShareNavBar'

const groupBuyLabels = { price: '团购价：', originPrice: '淘宝价：', button: '立刻团购' }
const crowdfundingLabels = { price: '众筹价：', originPrice: '市场价：', button: '立刻参与' }

export function ItemView({ itemData: item, isCrowdfunding }: PageProps<PromotedController>) {
  const labels = isCrowdfunding ? crowdfundingLabels : groupBuyLabels
  const link = item.get('link')
  return (
    <View style={styles.page}>
      <ShareNavBar data={item} image={item.get('coverImage')} />
      <ScrollView>
        <Banner itemsData={item.get('image')} width={common.size.width} style={styles.pictures} />
        <Text style={styles.title}>{item.get('coverTitle')}</Text>
        <PromotedPrices item={item} labels={labels} style={styles.prices} />
        <CaptionTitle title="图文详情" style={styles.caption} />
        <HtmlWebView html={item.get('description')} width={common.size.width} />
      </ScrollView>
      <BottomButton title={labels.button} style={styles.button} onPress={() => link && void page.go(link)} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  pictures: { marginTop: 0 },
  title: {
    marginTop: rpx(30),
    marginHorizontal: rpx(30),
    fontSize: rpx(34),
    lineHeight: rpx(48),
    fontWeight: 'bold',
    color: colors.black31,
  },
  prices: { marginHorizontal: rpx(30) },
  caption: { marginLeft: rpx(30), marginBottom: rpx(20) },
  button: { backgroundColor: common.color.themeColor },
})
