import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { ActivityPageProps } from '../activityTypes'
import { FootBar, type FootButtonConfig } from '../FootBar'
import { getLuckyNumberTexts } from '../getLuckyNumberTexts'
import { getOwnEntriesPlaceholder } from '../getOwnEntriesPlaceholder'
import { getPhase } from '../phase'

export const ActivityButtons = (props: ActivityPageProps) => <FootBar buttons={getButtons(props)} />

function getButtons({ activityData, clientComponentData, join, goToRank }: ActivityPageProps): FootButtonConfig[] {
  const kind = activityData.get('activityAwardType')
  const own = clientComponentData.get('data')
  const placeholder = getOwnEntriesPlaceholder(clientComponentData)
  const leaderboardButton = { title: '排行榜', icon: pictures.signRankIcon, onPress: goToRank }
  const joinButton = { title: '参与活动', icon: images.navigation.edit, onPress: join }

  if (kind === Kind.RECIPE_CONTEST) {
    const phase = getPhase(activityData)
    if (phase === 'ended') return [leaderboardButton]
    if (phase !== 'voting') return [joinButton]
    const openShortlist = () => page.go(`/activity/candidate/${activityData.get('contentId')}`)
    return [{ title: '给入围食谱投票', icon: images.common.support, onPress: openShortlist }]
  }
  if (kind === Kind.VOTE_WORKS || kind === Kind.POINT_RANK_APPLY) return [leaderboardButton, joinButton]
  if (kind === Kind.TRIAL_APPLY) {
    if (own.isEmpty()) return [{ ...joinButton, title: '申请试用', ...placeholder }]
    return [{ ...joinButton, title: '申请试用成功', color: '#999', background: '#eee' }]
  }
  const lucky = getLuckyNumberTexts(kind, !!activityData.get('isShowRank'), own)
  if (lucky?.buttonText) return [{ title: lucky.buttonText, color: '#fff', background: common.color.blueColor }]
  if (lucky)
    return [{ title: '上传你的作品', color: '#fff', background: colors.orangeA, onPress: join, ...placeholder }]
  return [joinButton]
}
