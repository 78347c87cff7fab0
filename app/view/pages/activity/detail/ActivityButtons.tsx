import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { ActivityPageProps } from '../activityTypes'
import { luckyNumber } from '../luckyNumber'
import { phaseOf } from '../phase'
import { waitingFor } from '../waitingFor'

interface Button {
  title: string
  icon?: number
  onPress?(): unknown
  color?: string
  background?: string
}

/** What the viewer can do, at the foot of the page. */
export const ActivityButtons = (props: ActivityPageProps) => (
  <View style={styles.bar}>
    {buttonsOf(props).map((button) => (
      <BarButton key={button.title} {...button} />
    ))}
  </View>
)

function buttonsOf({ activityData, clientComponentData, join, goToRank }: ActivityPageProps): Button[] {
  const kind = activityData.get('activityAwardType')
  const own = clientComponentData.get('data')
  const waiting = waitingFor(clientComponentData)
  const ranking = { title: '排行榜', icon: pictures.signRankIcon, onPress: goToRank }
  const joining = { title: '参与活动', icon: images.navigation.edit, onPress: join }

  if (kind === Kind.RECIPE_CONTEST) {
    const phase = phaseOf(activityData)
    if (phase === 'ended') return [ranking]
    if (phase !== 'voting') return [joining]
    const openShortlist = () => page.go(`/activity/candidate/${activityData.get('contentId')}`)
    return [{ title: '给入围食谱投票', icon: images.common.support, onPress: openShortlist }]
  }
  if (kind === Kind.VOTE_WORKS || kind === Kind.POINT_RANK_APPLY) return [ranking, joining]
  if (kind === Kind.TRIAL_APPLY) {
    if (own.isEmpty()) return [{ ...joining, title: '申请试用', ...waiting }]
    return [{ ...joining, title: '申请试用成功', color: '#999', background: '#eee' }]
  }
  const lucky = luckyNumber(kind, !!activityData.get('isShowRank'), own)
  if (lucky?.button) return [{ title: lucky.button, color: '#fff', background: common.color.blueColor }]
  if (lucky) return [{ title: '上传你的作品', color: '#fff', background: colors.orangeA, onPress: join, ...waiting }]
  return [joining]
}

function BarButton({ title, icon, onPress, color = '#000', background }: Button) {
  const [press, isPressed] = useOneAtATime(() => onPress?.())
  return (
    <TouchableOpacity
      disabled={!onPress || isPressed}
      style={[styles.button, { backgroundColor: background }, isPressed && styles.waiting]}
      onPress={press}
    >
      {icon && <SignedImage source={icon} tintColor={color} style={styles.icon} />}
      <Text style={{ color }}>{title}</Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingBottom: common.bottomSpace,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#ddd',
    backgroundColor: '#fff',
  },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, height: 50 },
  waiting: { opacity: 0.5 },
  icon: { width: 25, height: 25 },
})
