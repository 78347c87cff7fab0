import { portrait } from '../../pictures/addresses'
import type { Member } from '../../records'
import { hoursAgo } from '../../shared/time'
import type { State } from '../../state'

/** Opens an account. */
export function addMember(state: State, known: Partial<Member>) {
  const clientId = state.nextId++
  const member: Member = {
    clientId,
    name: `烘焙新人${clientId}`,
    image: portrait('girl-light', clientId),
    sign: '',
    isMaster: 0,
    createTime: hoursAgo(0),
    phone: '',
    areaCode: '',
    password: '',
    binds: [],
    mail: '',
    gender: 0,
    address: '',
    ...known,
  }
  state.members.set(clientId, member)
  return member
}
