import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { isNewMember } from '../../records'
import { formatHoursAgo } from '../../shared/time'
import { createMemberStateGetter } from '../../stateGetters'
import { openInbox } from './unread'

interface Feedback {
  feedbackId: number
  /** 1 for feedback from the member, 3 for a message that support has sent by itself. */
  type: number
  createTime: string
  description: string
  /** Support's reply, or "" if there is none yet. */
  comment: string
}

const FIRST_ID = 14_101
/** Hours until support replies to new feedback: only 8 seconds, so that developers can see the reply. */
const REPLY_HOURS = 8 / 3600

/** A member's messages to support, and support's messages to the member, newest first. */
const getFeedbacks = createMemberStateGetter((member): Feedback[] => {
  const welcome = {
    feedbackId: FIRST_ID,
    type: 3,
    createTime: isNewMember(member) ? member.createTime : formatHoursAgo(24 * 9),
    description: '你好，欢迎来到Panquo！用得不顺手的地方、想学的课程，都可以在这里告诉我们。',
    comment: '',
  }
  if (isNewMember(member)) return [welcome]
  const question = {
    feedbackId: FIRST_ID + 1,
    type: 1,
    createTime: formatHoursAgo(26),
    description: '步骤图能不能放大看？手上有面粉的时候看不清。',
    comment: '可以的，点一下步骤图就会放大。这里还有更多小技巧：https://example.com/tips',
  }
  return [question, welcome]
})

function addFeedback(call: ApiCall) {
  const description = call.text('description')
  if (!description.trim()) throw new RequestError('请输入反馈内容')
  getFeedbacks(call).unshift({
    feedbackId: call.state.nextId++,
    type: 1,
    createTime: formatHoursAgo(0),
    description,
    comment: '',
  })
}

/** Simulates support: feedback without a reply gets one after `REPLY_HOURS`. */
const createFeedbackRowMapper = (call: ApiCall) => (feedback: Feedback) => ({
  ...feedback,
  clientImage: call.member.image,
  comment:
    feedback.comment || (feedback.createTime < formatHoursAgo(REPLY_HOURS) ? '收到！我们会尽快处理，谢谢你。' : ''),
})

export const getAnsweredFeedback = (call: ApiCall) =>
  getFeedbacks(call)
    .filter((feedback) => createFeedbackRowMapper(call)(feedback).comment)
    .map(({ feedbackId, createTime }) => ({ remindId: feedbackId, createTime }))

export const feedbackHandlers: RequestHandlers = {
  'GET /v2/feedback/getSelf': (call) => {
    openInbox(call, 'feedback', getAnsweredFeedback(call))
    return call.paginate(getFeedbacks(call), createFeedbackRowMapper(call)).data
  },
  'POST /feedback/addProposal': addFeedback,
}
