import {
  type ExpertApplication,
  type ExpertStatus,
  expertApplicationStates,
} from '@/view/pages/signin/master/masterTypes'
import { RequestError, type RequestHandlers } from '../../apiCall'
import { formatHoursAgo } from '../../shared/time'
import { createMemberStateGetter } from '../../stateGetters'

const getExpertApplication = createMemberStateGetter((): { latest: ExpertApplication | null } => ({ latest: null }))

export const expertHandlers: RequestHandlers = {
  'GET /medal/isMaster': ({ member }): ExpertStatus => ({ isMaster: member.isMaster, hasJurisdiction: 1 }),
  'GET /medal/getApply': (call) => getExpertApplication(call).latest,
  'GET /medal/applyMedal': (call) => {
    if (getExpertApplication(call).latest) throw new RequestError('每隔15天可申请一次')
    getExpertApplication(call).latest = { isDeal: expertApplicationStates.waiting, createTime: formatHoursAgo(0) }
  },
}
