import { type RemindRow, RemindType } from '@/view/pages/user/remindList/remindTypes'
import type { ApiCall, RequestHandlers } from '../../apiCall'
import { type Content, contentTypes, recipeStates } from '../../records'
import { getContents } from '../../shared/lookup'
import { findMarks, hasMark, type MarkType, setMark } from '../../shared/marks'
import { getAuthorFields, getUserReactions } from '../../shared/rows'
import { formatHoursAgo } from '../../shared/time'
import { openInbox } from './unread'

/** Types of content that the app can show in a notification. */
const notifiableTypes: number[] = [
  contentTypes.article,
  contentTypes.recipe,
  contentTypes.dish,
  contentTypes.question,
  contentTypes.answer,
]

const isOwnPublishedContent = ({ member }: ApiCall, content?: Content): content is Content =>
  content?.clientId === member.clientId &&
  notifiableTypes.includes(content.type) &&
  !('state' in content && content.state === recipeStates.draft)

interface MemberAction {
  clientId: number
  createTime: string
}

function createNotification(
  call: ApiCall,
  remindType: number,
  { clientId, createTime }: MemberAction,
  content: Content,
): RemindRow {
  const { type, contentId, title, summary, coverImage } = content
  const { clientName, clientImage } = getAuthorFields(call, clientId)
  return {
    remindId: Number(`${remindType}${clientId}${contentId}`),
    remindType,
    createTime,
    text: '',
    id: contentId,
    type,
    contentId,
    rootContent: { type, contentId, coverTitle: title, coverSummary: summary, coverImage },
    sendClientId: clientId,
    sendClientName: clientName,
    sendClientImage: clientImage,
  }
}

const getMarkNotifications = (call: ApiCall, mark: MarkType, remindType: number) =>
  findMarks(call, mark).flatMap(({ id, ...action }) => {
    const content = call.state.contents.get(id)
    return isOwnPublishedContent(call, content) ? createNotification(call, remindType, action, content) : []
  })

/** Returns notifications about comments on the member's content, and about replies to the member's comments. */
function getCommentNotifications(call: ApiCall) {
  const { state, member } = call
  const comments = new Map(state.comments.map((comment) => [comment.contentId, comment]))
  return state.comments.flatMap((comment) => {
    const root = state.contents.get(comment.rootContentId)
    const answered = comments.get(comment.commentContentId)
    if (!root || !(answered ? answered.clientId === member.clientId : isOwnPublishedContent(call, root))) return []
    return {
      ...createNotification(call, RemindType.COMMENT, comment, root),
      remindId: comment.contentId,
      id: comment.contentId,
      text: comment.text,
      commentContent: { contentId: comment.commentContentId, coverSummary: answered?.text ?? root.summary },
      contentType: contentTypes.answer,
    }
  })
}

const isAboutQuestion = ({ rootContent }: RemindRow) =>
  rootContent?.type === contentTypes.question || rootContent?.type === contentTypes.answer

const getAnswerNotifications = (call: ApiCall) =>
  getContents(call, contentTypes.answer).flatMap((answer) => {
    const question = call.state.contents.get(answer.questionId)
    if (!isOwnPublishedContent(call, question)) return []
    const { contentId, type, summary: text, likeNum, rewardNum } = answer
    return {
      ...createNotification(call, RemindType.ANSWER, answer, question),
      remindId: contentId,
      id: contentId,
      type,
      contentId,
      text,
      likeNum,
      rewardNum,
      visitClient: getUserReactions(call, answer),
      contentType: contentTypes.question,
    }
  })

const getInvitationNotifications = (call: ApiCall) =>
  findMarks(call, 'question/invite/').flatMap(({ mark, id, ...action }) => {
    const question = call.state.contents.get(Number(mark.split('/').at(-1)))
    return question && id === call.member.clientId
      ? createNotification(call, RemindType.INVITATION, action, question)
      : []
  })

const getDishNotifications = (call: ApiCall) =>
  getContents(call, contentTypes.dish).flatMap((dish) => {
    const recipe = call.state.contents.get(dish.recipeId ?? 0)
    return isOwnPublishedContent(call, recipe)
      ? { ...createNotification(call, RemindType.WORK, dish, recipe), remindId: dish.contentId }
      : []
  })

const getCollectNotifications = (call: ApiCall) =>
  getMarkNotifications(call, 'collect', RemindType.COLLECT).filter(({ type }) => type === contentTypes.recipe)

/**
 * All content ids are lower than this. So a single number can identify a reward: it contains the id of the member who
 * gave the reward, and the id of the rewarded content.
 */
const CONTENT_ID_LIMIT = 10_000_000
const createRewardId = (clientId: number, contentId: number) => clientId * CONTENT_ID_LIMIT + contentId

const getRewardNotifications = (call: ApiCall) =>
  getMarkNotifications(call, 'reward', RemindType.REWARD).map((row) => ({
    ...row,
    isThank: hasMark(call, 'user/thank', createRewardId(row.sendClientId, row.contentId)),
  }))

const getThankNotifications = (call: ApiCall) =>
  findMarks(call, 'user/thank').flatMap(({ id, ...action }) => {
    const content = call.state.contents.get(id % CONTENT_ID_LIMIT)
    const isForMember = Math.floor(id / CONTENT_ID_LIMIT) === call.member.clientId
    return content && isForMember ? createNotification(call, RemindType.THANK, action, content) : []
  })

function thankForReward(call: ApiCall, clientId: number, contentId: number) {
  setMark(call, 'user/thank', createRewardId(clientId, contentId), true)
  return { isThank: 1 }
}

const HOURS_TO_THANK = 72

const filterAndSortNotifications = (call: ApiCall, rows: RemindRow[]) =>
  rows
    .filter(({ sendClientId }) => sendClientId !== call.member.clientId)
    .sort((a, b) => b.createTime.localeCompare(a.createTime) || b.remindId - a.remindId)

/** Functions that return the member's notifications for each inbox of the app's message center. */
export const notificationGetters = {
  comment: (call: ApiCall) =>
    filterAndSortNotifications(
      call,
      getCommentNotifications(call).filter((row) => !isAboutQuestion(row)),
    ),
  other: (call: ApiCall) =>
    filterAndSortNotifications(call, [
      ...getMarkNotifications(call, 'like', RemindType.LIKE),
      ...getCollectNotifications(call),
      ...getDishNotifications(call),
    ]),
  reward: (call: ApiCall) =>
    filterAndSortNotifications(call, [...getRewardNotifications(call), ...getThankNotifications(call)]),
  question: (call: ApiCall) =>
    filterAndSortNotifications(call, [
      ...getAnswerNotifications(call),
      ...getInvitationNotifications(call),
      ...getCommentNotifications(call).filter(isAboutQuestion),
    ]),
}

const createInboxHandler = (inbox: keyof typeof notificationGetters) => (call: ApiCall) =>
  openInbox(call, inbox, notificationGetters[inbox](call))

export const notificationHandlers: RequestHandlers = {
  'GET /remind/getShowRemindCommentInfo': (call) => ({ comment: createInboxHandler('comment')(call) }),
  'GET /remind/getShowRemindLikeAndCollectInfo': createInboxHandler('other'),
  'GET /remind/getShowRemindRewardInfo': createInboxHandler('reward'),
  'GET /remind/getQuestionRemindInfo': createInboxHandler('question'),

  'POST /content/thank': (call) => thankForReward(call, call.number('clientId'), call.number('contentId')),
  'POST /content/thankAll': (call) => {
    for (const { sendClientId, contentId, createTime } of getRewardNotifications(call)) {
      if (createTime > formatHoursAgo(HOURS_TO_THANK)) thankForReward(call, sendClientId, contentId)
    }
  },
}
