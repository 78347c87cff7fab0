import { applyStates, type ExpertStatus, type MasterApplication } from '@/view/pages/signin/master/masterTypes'
import { type Answers, Refusal } from '../../call'
import { memberState } from '../../ownState'
import { hoursAgo } from '../../shared/time'

const applications = memberState((): { latest: MasterApplication | null } => ({ latest: null }))

export const expertAnswers: Answers = {
  'GET /medal/isMaster': ({ member }): ExpertStatus => ({ isMaster: member.isMaster, hasJurisdiction: 1 }),
  'GET /medal/getApply': (call) => applications(call).latest,
  'GET /medal/applyMedal': (call) => {
    if (applications(call).latest) throw new Refusal('每隔15天可申请一次')
    applications(call).latest = { isDeal: applyStates.waiting, createTime: hoursAgo(0) }
  },
}
