import { createDecipheriv, randomInt } from 'node:crypto'
import { SAMPLE_LOGIN_IV, SAMPLE_LOGIN_KEY } from '@/platform/loginKeys'
import type { Captcha } from '@/view/pages/account/accountTypes'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { storeFile } from '../../files'
import { drawCaptcha } from '../../pictures/draw'
import { addMember } from './addMember'
import { areaCodesByLetter } from './areaCodesByLetter'
import { createProofToken, findMemberByPhone, getRequestedPhone, requireCorrectCode, sendSmsCode } from './phones'
import { getProofTokens } from './proofTokens'

function decrypt(text: string) {
  const { EXPO_PUBLIC_LOGIN_KEY: key = SAMPLE_LOGIN_KEY, EXPO_PUBLIC_LOGIN_IV: iv = SAMPLE_LOGIN_IV } = process.env
  const cipher = createDecipheriv('aes-128-cbc', key, iv)
  return cipher.update(text, 'base64', 'utf8') + cipher.final('utf8')
}

function decryptLogin(call: ApiCall): { phone: string; password: string; areaCode: string } {
  try {
    return JSON.parse(decrypt(call.text('data')))
  } catch {
    throw new RequestError('登录信息无法识别')
  }
}

function logIn(call: ApiCall) {
  const { phone, password, areaCode } = decryptLogin(call)
  const member = findMemberByPhone(call.state, { phone, areaCode: areaCode || '+86' })
  if (!member || member.password !== password) throw new RequestError('手机号或密码错误')
  call.logIn(member)
  return member.clientId
}

function createCaptcha({ state }: ApiCall): Captcha {
  const digits = String(randomInt(1000, 10_000))
  const pictureCodeId = storeFile(state, 'image/svg+xml', Buffer.from(drawCaptcha(digits)))
  state.verificationCodes.set(pictureCodeId, digits)
  return { picture: `/cdn/${pictureCodeId}?180X80`, pictureCodeId }
}

/**
 * Checks the digits that the user has read in the captcha. Returns a token, without which the app can't request an SMS
 * code.
 */
function checkPictureCode(call: ApiCall) {
  requireCorrectCode(call.state, call.text('pictureCodeId'), call.text('pictureCode'))
  const proof = createProofToken()
  getProofTokens(call).pictures.add(proof)
  return proof
}

/** Checks the SMS code. Returns a token that proves that the user owns the phone number. */
function checkIdentityCode(call: ApiCall) {
  const phone = getRequestedPhone(call)
  requireCorrectCode(call.state, phone.phone, call.text('identityCode'))
  const proof = createProofToken()
  getProofTokens(call).phones.set(proof, phone)
  return proof
}

/**
 * Returns the phone number that the user has verified by SMS code to get the token `securityCode`. When registering and
 * resetting the password, the app URL-encodes this token twice, so it has to be decoded once more.
 */
function getVerifiedPhone(call: ApiCall) {
  const phone = getProofTokens(call).phones.get(decodeURIComponent(call.text('securityCode')))
  if (!phone) throw new RequestError('验证已过期，请重新获取验证码')
  return phone
}

function getNewPassword(call: ApiCall) {
  const password = call.text('password')
  if (password.length < 6) throw new RequestError('密码至少6位')
  return password
}

export const loginHandlers: RequestHandlers = {
  'POST /login/phoneLoginWithEncrypt': logIn,
  'GET /account/getAreaCode': () => areaCodesByLetter,

  'POST /login/getPictureCode': createCaptcha,
  'POST /login/checkPictureCode': checkPictureCode,
  'POST /login/isRegister': (call) => findMemberByPhone(call.state, getRequestedPhone(call)) !== undefined,
  'POST /login/getIdentityCode': (call) => {
    if (!getProofTokens(call).pictures.has(call.text('pictureSecurityCode')))
      throw new RequestError('请先输入图片验证码')
    sendSmsCode(call.state, getRequestedPhone(call))
  },
  'POST /account/getVerificationCode': (call) => {
    call.requireLogin()
    sendSmsCode(call.state, getRequestedPhone(call))
  },
  'POST /login/checkIdentityCode': checkIdentityCode,

  'POST /login/register': (call) => {
    const phone = getVerifiedPhone(call)
    if (findMemberByPhone(call.state, phone)) throw new RequestError('该手机号已注册')
    const member = addMember(call.state, { ...phone, password: getNewPassword(call) })
    call.logIn(member)
    return member.clientId
  },
  'POST /login/reset': (call) => {
    const member = findMemberByPhone(call.state, getVerifiedPhone(call))
    if (!member) throw new RequestError('手机号未注册')
    member.password = getNewPassword(call)
  },
  'GET /login/deleteAccount': (call) => {
    call.state.members.delete(call.member.clientId)
    call.logOut()
  },
}
