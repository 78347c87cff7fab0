import type { SignData } from '@/view/shared/signinTypes'
import type { Answers, Call } from '../../call'
import { hoursAgo } from '../../shared/time'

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

export const signAnswers: Answers = {
  'GET /sign/getClientSign': signData,
}
