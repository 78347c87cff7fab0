import type { BlockAppeal } from '@/view/pages/account/appeal/appealModel'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { formatHoursAgo } from '../../shared/time'
import { createMemberStateGetter, createStateGetter } from '../../stateGetters'
import { getRequestedPhone, sendSmsCode } from './phones'

function getVerifiedAppealFields(call: ApiCall) {
  const phone = call.text('phone')
  if (call.state.verificationCodes.get(phone) !== call.text('captcha')) throw new RequestError('验证码错误')
  return { nickname: call.text('nickname'), phone }
}

/** The appeals of blocked members, newest first. Each blocked sample member has a rejected appeal from the start. */
const getAppeals = createStateGetter(({ members }) =>
  [...members.values()]
    .filter(({ isBlocked }) => isBlocked)
    .map(
      ({ name: nickname, phone }, i): BlockAppeal => ({
        blocklistAppealsId: i + 1,
        nickname,
        phone,
        state: 3,
        results: '未提供相关说明，请补充后重新提交',
        createTime: formatHoursAgo(24 * 9),
      }),
    ),
)

const pushTopics = ['follow', 'reward', 'comment', 'questionAnswer', 'course']

/** Which push notifications a member wants, by topic: 1 on, 2 off. */
const getPushSettings = createMemberStateGetter(
  (): Record<string, number> => Object.fromEntries(pushTopics.map((name) => [name, 1])),
)

export const settingHandlers: RequestHandlers = {
  'POST /block/getCaptcha': (call) => sendSmsCode(call.state, getRequestedPhone(call)),
  'GET /block/getAppeals': (call) => {
    const { phone } = getVerifiedAppealFields(call)
    return { data: getAppeals(call).filter((appeal) => appeal.phone === phone) }
  },
  'POST /block/addAppeal': (call) => {
    const { state } = call
    const { nickname, phone } = getVerifiedAppealFields(call)
    if (!nickname) throw new RequestError('请输入用户名')
    const blocklistAppealsId = state.nextId++
    getAppeals(call).unshift({
      blocklistAppealsId,
      nickname,
      phone,
      state: 1,
      results: '',
      createTime: formatHoursAgo(0),
    })
  },

  'GET /v2/client/getPushSwitch': (call) => ({ pushSetId: call.member.clientId, ...getPushSettings(call) }),
  'POST /v2/client/setPushSwitch': (call) => {
    for (const name of pushTopics) getPushSettings(call)[name] = call.number(name)
    return { pushSetId: call.member.clientId, ...getPushSettings(call) }
  },
}
