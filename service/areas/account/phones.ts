import { randomBytes, randomInt } from 'node:crypto'
import { type ApiCall, RequestError } from '../../apiCall'
import type { State } from '../../state'

export interface PhoneNumber {
  phone: string
  areaCode: string
}

export const getRequestedPhone = (call: ApiCall): PhoneNumber => ({
  phone: call.text('phone'),
  areaCode: call.text('areaCode') || '+86',
})

export const findMemberByPhone = ({ members }: State, { phone, areaCode }: PhoneNumber) =>
  phone ? [...members.values()].find((member) => member.phone === phone && member.areaCode === areaCode) : undefined

/**
 * Returns a random token. It ends in characters that must be URL-encoded, as the production server's tokens do, to
 * reveal missing encoding in the app.
 */
export const createProofToken = () => `${randomBytes(18).toString('base64')}+/=`

/** Simulates sending an SMS code: prints it to the console. Tests read it from GET /control. */
export function sendSmsCode({ verificationCodes }: State, { phone }: PhoneNumber) {
  if (!/^\d{5,15}$/.test(phone)) throw new RequestError('请输入正确的手机号')
  const code = String(randomInt(100_000, 1_000_000))
  verificationCodes.set(phone, code)
  console.log(`SMS to ${phone}: ${code}`)
}

/** Checks a code from an SMS or a captcha. Each code works only once. */
export function requireCorrectCode({ verificationCodes }: State, phoneOrPictureCodeId: string, code: string) {
  if (!code || verificationCodes.get(phoneOrPictureCodeId) !== code) throw new RequestError('验证码错误')
  verificationCodes.delete(phoneOrPictureCodeId)
}
