import { StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { CaptionTitle } from '@/components/ui/CaptionTitle'
import { type CountdownState, CountdownTimer } from '@/components/ui/CountdownTimer'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { PromotedPrices } from '../promoted/PromotedPrices'
import type { GroupBuy } from './groupbuyTypes'
import { MemberCount } from './MemberCount'

const priceLabels = { price: '团购价:', originPrice: '淘宝价:' }

interface GroupbuyHeaderProps {
  data: Immutable<Partial<GroupBuy>>
  /** Whether the item is bought individually, without a group. Hides the countdown and the number of members. */
  isIndividualPurchase: boolean
  groupState: CountdownState
  onChangeState(state: CountdownState): void
}

export function GroupbuyHeader({ data, isIndividualPurchase, groupState, onChangeState }: GroupbuyHeaderProps) {
  const item = data.get('item')
  return (
    <View>
      {item && <Banner itemsData={item.get('image')} width={common.size.width} style={styles.pictures} />}
      {data.get('isSuccess') && <Text style={styles.badge}>拼团成功</Text>}
      <Text style={styles.title}>{data.get('coverTitle')}</Text>
      <View style={styles.card}>
        <View style={styles.row}>
          {item?.get('payPrice') ? <PromotedPrices item={item} labels={priceLabels} /> : <View />}
          {!isIndividualPurchase && <MemberCount data={data} />}
        </View>
        {!isIndividualPurchase && (
          <View style={styles.time}>
            {groupState === 'not' && <Text style={styles.timeLabel}>开始时间：</Text>}
            <CountdownTimer
              beginTime={data.get('beginTime')}
              endTime={data.get('endTime')}
              beginTimeFormat="MM月dd日 hh:mm"
              fontStyle={styles.timeText}
              style={styles.countdown}
              onChangeState={onChangeState}
            />
          </View>
        )}
      </View>
      <CaptionTitle title="图文详情" style={styles.caption} />
      <HtmlWebView html={data.get('description')} width={common.size.width} />
      {!isIndividualPurchase && <CaptionTitle title="参团用户" style={styles.caption} />}
    </View>
  )
}

const styles = StyleSheet.create({
  pictures: { marginTop: 0 },
  badge: {
    position: 'absolute',
    top: 15,
    left: 0,
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderTopRightRadius: 16,
    borderBottomRightRadius: 16,
    fontSize: 14,
    color: '#fff',
    backgroundColor: common.color.themeColor,
  },
  title: { margin: 15, fontSize: 17, lineHeight: 24, fontWeight: 'bold', color: colors.black31 },
  card: { marginHorizontal: 15, padding: 15, backgroundColor: '#fff', ...common.shadowStyle },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  time: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  timeLabel: { fontSize: 14, color: common.color.defaultFontColor },
  timeText: { fontSize: 14 },
  countdown: { flexShrink: 1 },
  caption: { marginLeft: 15, marginBottom: 10 },
})
