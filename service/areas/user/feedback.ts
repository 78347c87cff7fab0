import { type Answers, type Call, Refusal } from '../../call'
import { memberState } from '../../ownState'
import { isNewcomer } from '../../records'
import { hoursAgo } from '../../shared/time'
import { openInbox } from './unread'

interface Feedback {
  feedbackId: number
  /** 3: a message of the service alone. */
  type: number
  createTime: string
  description: string
  comment: string
}

const FIRST_ID = 14_101
/** Support is quick here: an answer takes so many hours. */
const REPLY_TIME = 8 / 3600

/** What a member and support have written, the newest first. */
const feedbacks = memberState((member): Feedback[] => {
  const welcome = {
    feedbackId: FIRST_ID,
    type: 3,
    createTime: isNewcomer(member) ? member.createTime : hoursAgo(24 * 9),
    description: '你好，欢迎来到Panquo！用得不顺手的地方、想学的课程，都可以在这里告诉我们。',
    comment: '',
  }
  if (isNewcomer(member)) return [welcome]
  const question = {
    feedbackId: FIRST_ID + 1,
    type: 1,
    createTime: hoursAgo(26),
    description: '步骤图能不能放大看？手上有面粉的时候看不清。',
    comment: '可以的，点一下步骤图就会放大。这里还有更多小技巧：https://example.com/tips',
  }
  return [question, welcome]
})

function addProposal(call: Call) {
  const description = call.text('description')
  if (!description.trim()) throw new Refusal('请输入反馈内容')
  feedbacks(call).unshift({
    feedbackId: call.state.nextId++,
    type: 1,
    createTime: hoursAgo(0),
    description,
    comment: '',
  })
}

/** A new message has its answer a few seconds later. */
const toRow = (call: Call) => (feedback: Feedback) => ({
  ...feedback,
  clientImage: call.member.image,
  comment: feedback.comment || (feedback.createTime < hoursAgo(REPLY_TIME) ? '收到！我们会尽快处理，谢谢你。' : ''),
})

/** What support has answered, as messages. */
export const feedbackAnswered = (call: Call) =>
  feedbacks(call)
    .filter((feedback) => toRow(call)(feedback).comment)
    .map(({ feedbackId, createTime }) => ({ remindId: feedbackId, createTime }))

export const feedbackAnswers: Answers = {
  'GET /v2/feedback/getSelf': (call) => {
    openInbox(call, 'feedback', feedbackAnswered(call))
    return call.page(feedbacks(call), toRow(call)).data
  },
  'POST /feedback/addProposal': addProposal,
}
