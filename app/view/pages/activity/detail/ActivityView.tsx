import { useEffect, useRef } from 'react'
import { FirstView } from '@/components/ui/FirstView'
import { LoadingPage } from '@/components/ui/Loading'
import type { PageProps } from '@/core/framework/Views'
import { dialog } from '@/core/panel/dialog'
import { useStable } from '@/core/util/useStable'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { ActivityPageProps } from '../activityTypes'
import { WishBoard } from '../board/WishBoard'
import { ContestPage } from '../contest/ContestPage'
import { isAssist, isContest } from '../entryLists'
import type { ActivityController } from './ActivityController'
import { AssistPage } from './AssistPage'
import { StandardPage } from './StandardPage'

const BOARDS: number[] = [Kind.WISH_CARD, Kind.WOMEN_DAY]

/** An activity in the form of its kind. */
export function ActivityView({ loading, ...activity }: PageProps<ActivityController>) {
  useLuckyNumber(activity)
  const waiting = <LoadingPage {...loading} />
  // Waits in here, and not outside: only a mounted view sees the viewer's own entry come.
  if (!activity.activityData.get('contentId')) return waiting
  return (
    <FirstView cover={waiting}>
      <PageOfKind {...activity} />
    </FirstView>
  )
}

type ActivityProps = Omit<PageProps<ActivityController>, 'loading'>

/** Tells the lucky number of an entry that the viewer has just made or shared. */
function useLuckyNumber({ activityData, clientComponentData: own, action }: ActivityProps) {
  const isLucky = activityData.get('activityAwardType') === Kind.ENTRY_LUCKY_NUMBER
  const former = useRef(own)
  useEffect(() => {
    if (isLucky) action('tellLuckyNumber', former.current, own)
    former.current = own
  }, [isLucky, own, action])
}

function PageOfKind({ action, ...shown }: ActivityProps) {
  const props: ActivityPageProps = {
    ...shown,
    vote: useStable((key) => action('fetchDishClickLike', key)),
    voteForCandidate: useStable((key) => action('likeCandidateComponent', key)),
    setShare: () => action('setShare'),
    goToRank() {
      if (action('goToRank')) dialog.openWxShareTip('分享到朋友圈\n可查看当前排行榜！')
    },
    join: () => action('join'),
  }
  const kind = shown.activityData.get('activityAwardType')
  if (isAssist(kind)) return <AssistPage {...props} assist={() => action('assist')} />
  if (isContest(kind)) return <ContestPage {...props} />
  if (!BOARDS.includes(kind)) return <StandardPage {...props} />
  return (
    <WishBoard
      {...props}
      randComponentData={shown.randComponentData}
      checkCanJoin={() => action('checkCanJoin')}
      fetchRandComponent={() => action('fetchRandComponent')}
    />
  )
}
