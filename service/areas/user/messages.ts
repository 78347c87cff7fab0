import type { RemindCount } from '@/view/shared/remindTypes'
import type { Answers, Call } from '../../call'
import { kinds } from '../../records'
import { contentsOf } from '../../shared/lookup'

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

/** What waits for the member. */
export const messageAnswers: Answers = {
  'GET /remind/getAllRemindNum': remindCount,
  'GET /remind/getPopups': () => [],
}
