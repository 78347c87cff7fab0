import { type Answers, type Call, Refusal } from '../call'
import { hoursAgo } from '../content/time'
import { phoneOf, sendCode } from '../phones'

/** The fields of an appeal, once its code is right. */
function provenAppeal(call: Call) {
  const phone = call.text('phone')
  if (call.state.codes.get(phone) !== call.text('captcha')) throw new Refusal('验证码错误')
  return { nickname: call.text('nickname'), phone }
}

const switches = ['follow', 'reward', 'comment', 'questionAnswer', 'course']

/** Appeals of blocked members, and what a member wants to be told. */
export const accountAnswers: Answers = {
  'POST /block/getCaptcha': (call) => sendCode(call.state, phoneOf(call)),
  'GET /block/getAppeals': (call) => {
    const { phone } = provenAppeal(call)
    return { data: call.state.appeals.filter((appeal) => appeal.phone === phone) }
  },
  'POST /block/addAppeal': (call) => {
    const { state } = call
    const { nickname, phone } = provenAppeal(call)
    if (!nickname) throw new Refusal('请输入用户名')
    const blocklistAppealsId = state.nextId++
    state.appeals.unshift({ blocklistAppealsId, nickname, phone, state: 1, results: '', createTime: hoursAgo(0) })
  },

  'GET /v2/client/getPushSwitch': ({ state, member }) => ({
    pushSetId: member.clientId,
    ...Object.fromEntries(switches.map((name) => [name, 1])),
    ...state.pushSwitches.get(member.clientId),
  }),
  'POST /v2/client/setPushSwitch': (call) => {
    const chosen = Object.fromEntries(switches.map((name) => [name, call.number(name)]))
    call.state.pushSwitches.set(call.member.clientId, chosen)
    return { pushSetId: call.member.clientId, ...chosen }
  },
}
