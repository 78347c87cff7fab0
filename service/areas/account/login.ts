import { createDecipheriv, randomInt } from 'node:crypto'
import { SAMPLE_LOGIN_IV, SAMPLE_LOGIN_KEY } from '@/platform/loginKeys'
import type { PictureCode } from '@/view/pages/account/accountTypes'
import { type Answers, type Call, Refusal } from '../../call'
import { keepFile } from '../../files'
import { drawLetters } from '../../pictures/draw'
import { addMember } from './addMember'
import { areaCodes } from './areaCodes'
import { createSecret, ownerOf, phoneOf, sendCode, useCode } from './phones'
import { proofs } from './proofs'

function decrypt(text: string) {
  const { EXPO_PUBLIC_LOGIN_KEY: key = SAMPLE_LOGIN_KEY, EXPO_PUBLIC_LOGIN_IV: iv = SAMPLE_LOGIN_IV } = process.env
  const cipher = createDecipheriv('aes-128-cbc', key, iv)
  return cipher.update(text, 'base64', 'utf8') + cipher.final('utf8')
}

function readLogin(call: Call): { phone: string; password: string; areaCode: string } {
  try {
    return JSON.parse(decrypt(call.text('data')))
  } catch {
    throw new Refusal('登录信息无法识别')
  }
}

function logIn(call: Call) {
  const { phone, password, areaCode } = readLogin(call)
  const member = ownerOf(call.state, { phone, areaCode: areaCode || '+86' })
  if (!member || member.password !== password) throw new Refusal('手机号或密码错误')
  call.logIn(member)
  return member.clientId
}

function pictureCode({ state }: Call): PictureCode {
  const digits = String(randomInt(1000, 10_000))
  const pictureCodeId = keepFile(state, 'image/svg+xml', Buffer.from(drawLetters(digits)))
  state.codes.set(pictureCodeId, digits)
  return { picture: `/cdn/${pictureCodeId}?180X80`, pictureCodeId }
}

/** Proves that a person has read the picture. The proof serves for every SMS of the same flow. */
function checkPictureCode(call: Call) {
  useCode(call.state, call.text('pictureCodeId'), call.text('pictureCode'))
  const proof = createSecret()
  proofs(call).pictures.add(proof)
  return proof
}

/** Proves that the person holds the phone. */
function checkIdentityCode(call: Call) {
  const phone = phoneOf(call)
  useCode(call.state, phone.phone, call.text('identityCode'))
  const proof = createSecret()
  proofs(call).phones.set(proof, phone)
  return proof
}

/** The phone that a proof stands for. These requests escape the proof once more than others do. */
function provenPhone(call: Call) {
  const phone = proofs(call).phones.get(decodeURIComponent(call.text('securityCode')))
  if (!phone) throw new Refusal('验证已过期，请重新获取验证码')
  return phone
}

function newPassword(call: Call) {
  const password = call.text('password')
  if (password.length < 6) throw new Refusal('密码至少6位')
  return password
}

/** Accounts that are opened, entered and recovered by phone. */
export const loginAnswers: Answers = {
  'POST /login/phoneLoginWithEncrypt': logIn,
  'GET /account/getAreaCode': () => areaCodes,

  'POST /login/getPictureCode': pictureCode,
  'POST /login/checkPictureCode': checkPictureCode,
  'POST /login/isRegister': (call) => ownerOf(call.state, phoneOf(call)) !== undefined,
  'POST /login/getIdentityCode': (call) => {
    if (!proofs(call).pictures.has(call.text('pictureSecurityCode'))) throw new Refusal('请先输入图片验证码')
    sendCode(call.state, phoneOf(call))
  },
  'POST /account/getVerificationCode': (call) => {
    call.requireLogin()
    sendCode(call.state, phoneOf(call))
  },
  'POST /login/checkIdentityCode': checkIdentityCode,

  'POST /login/register': (call) => {
    const phone = provenPhone(call)
    if (ownerOf(call.state, phone)) throw new Refusal('该手机号已注册')
    const member = addMember(call.state, { ...phone, password: newPassword(call) })
    call.logIn(member)
    return member.clientId
  },
  'POST /login/reset': (call) => {
    const member = ownerOf(call.state, provenPhone(call))
    if (!member) throw new Refusal('手机号未注册')
    member.password = newPassword(call)
  },
  'GET /login/deleteAccount': (call) => {
    call.state.members.delete(call.member.clientId)
    call.logOut()
  },
}
