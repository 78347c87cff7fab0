import { useEffect, useRef } from 'react'
import { LoadingPage } from '@/components/ui/Loading'
import { LoadingCover } from '@/components/ui/LoadingCover'
import type { PageProps } from '@/core/framework/Views'
import { dialog } from '@/core/panel/dialog'
import { useStableCallback } from '@/core/util/useStableCallback'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { ActivityPageProps } from '../activityTypes'
import { WishBoard } from '../board/WishBoard'
import { ContestPage } from '../contest/ContestPage'
import { isContestKind, isFriendVoteKind } from '../entryLists'
import type { ActivityController } from './ActivityController'
import { FriendVotePage } from './FriendVotePage'
import { StandardActivityPage } from './StandardActivityPage'

const WISH_BOARD_KINDS: number[] = [Kind.WISH_CARD, Kind.WOMEN_DAY]

/** Page of an activity. Contests, wish boards and activities in which friends vote have layouts of their own. */
export function ActivityView({ loading, ...activity }: PageProps<ActivityController>) {
  useLuckyNumberNotice(activity)
  const loadingPage = <LoadingPage {...loading} />
  // Don't use `withLoadingPage` for this page: it mounts the view only when the data is loaded, but
  // `useLuckyNumberNotice` compares the user's entries before and after loading.
  if (!activity.activityData.get('contentId')) return loadingPage
  return (
    <LoadingCover cover={loadingPage}>
      <ActivityLayout {...activity} />
    </LoadingCover>
  )
}

type ActivityLayoutProps = Omit<PageProps<ActivityController>, 'loading'>

/** When the user's entries change, makes the controller show the lucky number (raffle ticket) of the latest entry. */
function useLuckyNumberNotice({ activityData, clientComponentData: own, action }: ActivityLayoutProps) {
  const isLucky = activityData.get('activityAwardType') === Kind.ENTRY_LUCKY_NUMBER
  const former = useRef(own)
  useEffect(() => {
    if (isLucky) action('tellLuckyNumber', former.current, own)
    former.current = own
  }, [isLucky, own, action])
}

function ActivityLayout({ action, ...shown }: ActivityLayoutProps) {
  const props: ActivityPageProps = {
    ...shown,
    vote: useStableCallback((key) => action('fetchDishClickLike', key)),
    voteForCandidate: useStableCallback((key) => action('likeCandidateComponent', key)),
    setShare: () => action('setShare'),
    goToRank() {
      if (action('goToRank')) dialog.openWxShareTip('分享到朋友圈\n可查看当前排行榜！')
    },
    join: () => action('join'),
  }
  const kind = shown.activityData.get('activityAwardType')
  if (isFriendVoteKind(kind)) return <FriendVotePage {...props} assist={() => action('assist')} />
  if (isContestKind(kind)) return <ContestPage {...props} />
  if (!WISH_BOARD_KINDS.includes(kind)) return <StandardActivityPage {...props} />
  return (
    <WishBoard
      {...props}
      randComponentData={shown.randComponentData}
      checkCanJoin={() => action('checkCanJoin')}
      fetchRandComponent={() => action('fetchRandComponent')}
    />
  )
}
