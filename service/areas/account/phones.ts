import { randomBytes, randomInt } from 'node:crypto'
import { type Call, Refusal } from '../../call'
import type { State } from '../../state'

export interface Phone {
  phone: string
  areaCode: string
}

/** The phone that a request names. Who chose no area code means China. */
export const phoneOf = (call: Call): Phone => ({
  phone: call.text('phone'),
  areaCode: call.text('areaCode') || '+86',
})

export const ownerOf = ({ members }: State, { phone, areaCode }: Phone) =>
  phone ? [...members.values()].find((member) => member.phone === phone && member.areaCode === areaCode) : undefined

/** What nobody else can know. It holds letters that addresses must escape, as the service's own proofs do. */
export const createSecret = () => `${randomBytes(18).toString('base64')}+/=`

/** There is no SMS: the code is shown on the console, and to tests under /control. */
export function sendCode({ codes }: State, { phone }: Phone) {
  if (!/^\d{5,15}$/.test(phone)) throw new Refusal('请输入正确的手机号')
  const code = String(randomInt(100_000, 1_000_000))
  codes.set(phone, code)
  console.log(`SMS to ${phone}: ${code}`)
}

/** Each code opens one door. */
export function useCode({ codes }: State, name: string, code: string) {
  if (!code || codes.get(name) !== code) throw new Refusal('验证码错误')
  codes.delete(name)
}
