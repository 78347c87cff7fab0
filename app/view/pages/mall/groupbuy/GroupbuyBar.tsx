import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import type { CountdownState } from '@/components/ui/CountdownTimer'
import { FilledButton } from '@/components/ui/FilledButton'
import type { ActionFunction } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import type { GroupbuyController } from './GroupbuyController'
import type { GroupBuy } from './groupbuyTypes'

interface GroupbuyBarProps {
  data: Immutable<Partial<GroupBuy>>
  groupState: CountdownState
  isJoining: boolean
  action: ActionFunction<GroupbuyController>
}

interface MainButtonProps {
  title: string
  look: 'pale' | 'pink' | 'blue'
  onPress(): unknown
}

/** Returns the props of the button at the right, e.g. to join the group buy, or to get the coupon after joining. */
function getMainButtonProps({ data, groupState, action }: GroupbuyBarProps): MainButtonProps {
  if (groupState === 'not') return { title: '暂未开团', look: 'pale', onPress: () => message('拼团活动还没开始哦') }
  if (groupState === 'end') return { title: '已结束', look: 'pale', onPress: () => message('拼团活动已结束') }
  if (!data.get('isJoin')) return { title: '立即拼团', look: 'pink', onPress: () => action('offerJoin') }
  if (data.get('isSuccess')) return { title: '领取优惠券', look: 'blue', onPress: () => action('getCoupon') }
  return { title: '领取优惠券', look: 'pink', onPress: () => action('openGuide', 'waitRemind') }
}

export function GroupbuyBar(props: GroupbuyBarProps) {
  const { data, isJoining } = props
  const { look, ...button } = getMainButtonProps(props)
  return (
    <View style={[styles.float, styles.bar]}>
      <BarLink title="加入群聊" icon={pictures.groupChatIcon} link={data.get('qqLink')} />
      <BarLink title="拼团购买" icon={pictures.groupShopIcon} link={data.getIn(['item', 'link']) as string} />
      <View style={styles.last}>
        <FilledButton
          {...button}
          isBusy={isJoining}
          style={[styles.button, styles[look]]}
          textStyle={[styles.buttonTitle, look === 'pale' && styles.darkTitle]}
        />
      </View>
    </View>
  )
}

/** Renders an empty space if there is no link, so that the other buttons keep their positions. */
const BarLink = ({ title, icon, link }: { title: string; icon: number; link?: string }) =>
  link ? (
    <TouchableOpacity accessibilityRole="button" style={styles.link} onPress={() => page.go(link)}>
      <SignedImage source={icon} style={styles.icon} />
      <Text style={styles.linkTitle}>{title}</Text>
    </TouchableOpacity>
  ) : (
    <View style={styles.link} />
  )

/** Replaces `GroupbuyBar` if the item is bought individually, without a group. */
export const IndividualPurchaseBar = ({ link }: { link: string }) => (
  <BottomButton title="立刻参团" style={[styles.float, styles.pink]} onPress={() => void page.go(link)} />
)

export const GROUPBUY_BAR_HEIGHT = 60
const LINK_WIDTH = common.size.width / 3 - 5
const MAIN_BUTTON_WIDTH = 90
/** Distance between the main button and the right edge of the screen. */
export const MAIN_BUTTON_MARGIN = (common.size.width - 2 * LINK_WIDTH - MAIN_BUTTON_WIDTH) / 2

const styles = StyleSheet.create({
  float: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  bar: {
    flexDirection: 'row',
    height: GROUPBUY_BAR_HEIGHT + common.bottomSpace,
    paddingBottom: common.bottomSpace,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.grayB,
    backgroundColor: '#fff',
  },
  link: { flexDirection: 'row', width: LINK_WIDTH, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 20, height: 20, marginRight: 6 },
  linkTitle: { fontSize: 14, color: common.color.defaultFontColor },
  last: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  button: { width: MAIN_BUTTON_WIDTH, marginTop: 0 },
  buttonTitle: { fontSize: 14 },
  pale: { backgroundColor: colors.grayB },
  darkTitle: { color: common.color.defaultFontColor },
  pink: { backgroundColor: common.color.themeColor },
  blue: { backgroundColor: common.color.blueColor },
})
