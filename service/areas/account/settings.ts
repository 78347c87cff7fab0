import type { BlockAppeal } from '@/view/pages/account/appeal/appealModel'
import { type Answers, type Call, Refusal } from '../../call'
import { memberState, ownState } from '../../ownState'
import { hoursAgo } from '../../shared/time'
import { phoneOf, sendCode } from './phones'

/** The fields of an appeal, once its code is right. */
function provenAppeal(call: Call) {
  const phone = call.text('phone')
  if (call.state.codes.get(phone) !== call.text('captcha')) throw new Refusal('验证码错误')
  return { nickname: call.text('nickname'), phone }
}

/** The newest first. Whoever is blocked from the start has been turned down once. */
const appeals = ownState(({ members }) =>
  [...members.values()]
    .filter(({ isBlocked }) => isBlocked)
    .map(
      ({ name: nickname, phone }, i): BlockAppeal => ({
        blocklistAppealsId: i + 1,
        nickname,
        phone,
        state: 3,
        results: '未提供相关说明，请补充后重新提交',
        createTime: hoursAgo(24 * 9),
      }),
    ),
)

const switches = ['follow', 'reward', 'comment', 'questionAnswer', 'course']

/** 1 on, 2 off. */
const pushSwitches = memberState((): Record<string, number> => Object.fromEntries(switches.map((name) => [name, 1])))

/** Appeals of blocked members, and what a member wants to be told. */
export const settingAnswers: Answers = {
  'POST /block/getCaptcha': (call) => sendCode(call.state, phoneOf(call)),
  'GET /block/getAppeals': (call) => {
    const { phone } = provenAppeal(call)
    return { data: appeals(call).filter((appeal) => appeal.phone === phone) }
  },
  'POST /block/addAppeal': (call) => {
    const { state } = call
    const { nickname, phone } = provenAppeal(call)
    if (!nickname) throw new Refusal('请输入用户名')
    const blocklistAppealsId = state.nextId++
    appeals(call).unshift({ blocklistAppealsId, nickname, phone, state: 1, results: '', createTime: hoursAgo(0) })
  },

  'GET /v2/client/getPushSwitch': (call) => ({ pushSetId: call.member.clientId, ...pushSwitches(call) }),
  'POST /v2/client/setPushSwitch': (call) => {
    for (const name of switches) pushSwitches(call)[name] = call.number(name)
    return { pushSetId: call.member.clientId, ...pushSwitches(call) }
  },
}
