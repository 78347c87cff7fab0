import { applicationStates, type ExpertStatus, type MasterApplication } from '@/view/pages/signin/master/masterTypes'
import { RequestError, type RequestHandlers } from '../../apiCall'
import { createMemberState } from '../../areaState'
import { formatHoursAgo } from '../../shared/time'

const getExpertApplication = createMemberState((): { latest: MasterApplication | null } => ({ latest: null }))

export const expertHandlers: RequestHandlers = {
  'GET /medal/isMaster': ({ member }): ExpertStatus => ({ isMaster: member.isMaster, hasJurisdiction: 1 }),
  'GET /medal/getApply': (call) => getExpertApplication(call).latest,
  'GET /medal/applyMedal': (call) => {
    if (getExpertApplication(call).latest) throw new RequestError('每隔15天可申请一次')
    getExpertApplication(call).latest = { isDeal: applicationStates.waiting, createTime: formatHoursAgo(0) }
  },
}
