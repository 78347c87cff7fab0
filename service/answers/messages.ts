import type { RemindCount } from '@/view/shared/remindTypes'
import type { SignData } from '@/view/shared/signinTypes'
import type { Answers, Call } from '../call'
import { hoursAgo } from '../content/time'
import { contentsOf } from '../lookup'
import { kinds } from '../records'

const DRAFT = 1

function remindCount(call: Call): RemindCount {
  const { clientId } = call.member
  const drafts = contentsOf(call, kinds.recipe).filter((one) => one.state === DRAFT && one.clientId === clientId)
  return {
    commentNum: 2,
    otherNum: 5,
    rewardNum: 1,
    letterNum: 1,
    questionNum: 0,
    followNum: 3,
    courseNum: 0,
    feedbackNum: 0,
    showNum: 8,
    pointNum: 0,
    recipeDraftNum: drafts.length,
  }
}

const signData = ({ member }: Call): SignData => ({
  clientId: member.clientId,
  clientImage: member.image,
  todaySign: false,
  continueNum: 3,
  continueRate: '68%',
  missNum: 1,
  patchSignPoint: 50,
  patchSignTime: [hoursAgo(48)],
  chance: 1,
  haveUsed: 0,
  leftBuyChance: 3,
  buySignPoint: 20,
  taskCount: 2,
})

/** What waits for the member. */
export const messageAnswers: Answers = {
  'GET /remind/getAllRemindNum': remindCount,
  'GET /remind/getPopups': () => [],
  'GET /sign/getClientSign': signData,
}
