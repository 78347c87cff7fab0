import { getPortraitUrl } from '../../pictures/pictureUrls'
import type { Member } from '../../records'
import { formatHoursAgo } from '../../shared/time'
import type { State } from '../../state'

export function addMember(state: State, fields: Partial<Member>) {
  const clientId = state.nextId++
  const member: Member = {
    clientId,
    name: `烘焙新人${clientId}`,
    image: getPortraitUrl('girl-light', clientId),
    sign: '',
    isMaster: 0,
    createTime: formatHoursAgo(0),
    phone: '',
    areaCode: '',
    password: '',
    socialLogins: [],
    mail: '',
    gender: 0,
    address: '',
    ...fields,
  }
  state.members.set(clientId, member)
  return member
}
