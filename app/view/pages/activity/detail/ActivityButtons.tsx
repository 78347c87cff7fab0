import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { ActivityPageProps } from '../activityTypes'
import { FootBar, type FootButton } from '../FootBar'
import { luckyNumber } from '../luckyNumber'
import { phaseOf } from '../phase'
import { waitingFor } from '../waitingFor'

/** What the viewer can do, at the foot of the page. */
export const ActivityButtons = (props: ActivityPageProps) => <FootBar buttons={buttonsOf(props)} />

function buttonsOf({ activityData, clientComponentData, join, goToRank }: ActivityPageProps): FootButton[] {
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
