import { type Answers, type Call, Refusal } from '../../call'
import { ownRecord } from '../../shared/rows'

const isNameTaken = ({ state, member }: Call, name: string) =>
  [...state.members.values()].some((other) => other !== member && other.name === name)

/** Changes what the app sends of the profile. */
function saveProfile(call: Call) {
  const { member, fields } = call
  const name = call.text('name')
  if (isNameTaken(call, name)) throw new Refusal('该昵称已被使用，换一个试试吧')
  for (const field of ['image', 'name', 'sign', 'mail', 'address'] as const) {
    if (field in fields) member[field] = call.text(field)
  }
  if ('gender' in fields) member.gender = call.number('gender')
}

/** The member's own record, and where parcels go. */
export const accountAnswers: Answers = {
  'GET /account/getMyInfo': ({ state, member }) => ({ client: ownRecord(state, member) }),
  'POST /account/modMyInfo': saveProfile,
  'GET /account/getAddr': ({ member }) => member.delivery ?? { receiver: '', phone: '', address: '' },
  'POST /account/addAddr': (call) => {
    const [receiver, phone, address] = ['receiver', 'phone', 'address'].map((name) => call.text(name))
    if (!receiver || !phone || !address) throw new Refusal('请填写完整的收货信息')
    call.member.delivery = { receiver, phone, address }
  },
}
