import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { toOwnProfile } from '../../shared/rows'

const isNameTaken = ({ state, member }: ApiCall, name: string) =>
  [...state.members.values()].some((other) => other !== member && other.name === name)

function saveProfile(call: ApiCall) {
  const { member, fields } = call
  const name = call.text('name')
  if (isNameTaken(call, name)) throw new RequestError('该昵称已被使用，换一个试试吧')
  for (const field of ['image', 'name', 'sign', 'mail', 'address'] as const) {
    if (field in fields) member[field] = call.text(field)
  }
  if ('gender' in fields) member.gender = call.number('gender')
}

export const ownProfileHandlers: RequestHandlers = {
  'GET /account/getMyInfo': ({ state, member }) => ({ client: toOwnProfile(state, member) }),
  'POST /account/modMyInfo': saveProfile,
  'GET /account/getAddr': ({ member }) => member.delivery ?? { receiver: '', phone: '', address: '' },
  'POST /account/addAddr': (call) => {
    const [receiver, phone, address] = ['receiver', 'phone', 'address'].map((name) => call.text(name))
    if (!receiver || !phone || !address) throw new RequestError('请填写完整的收货信息')
    call.member.delivery = { receiver, phone, address }
  },
}
