import { type RemindRow, RemindType } from '@/view/pages/user/remindList/remindTypes'
import type { Answers, Call } from '../../call'
import { type Content, kinds } from '../../records'
import { contentsOf } from '../../shared/lookup'
import { allMarks, has, type Mark, setMark } from '../../shared/marks'
import { authorOf, visitorState } from '../../shared/rows'
import { hoursAgo } from '../../shared/time'
import { openInbox } from './unread'

const DRAFT = 1
/** The contents that notifications have a word for. */
const namedKinds: number[] = [kinds.article, kinds.recipe, kinds.dish, kinds.question, kinds.answer]

const isOwn = ({ member }: Call, content?: Content): content is Content =>
  content?.clientId === member.clientId &&
  namedKinds.includes(content.type) &&
  !('state' in content && content.state === DRAFT)

interface Deed {
  clientId: number
  createTime: string
}

/** Tells what somebody has done with a piece of content. */
function remindRow(call: Call, remindType: number, { clientId, createTime }: Deed, content: Content): RemindRow {
  const { type, contentId, title, summary, coverImage } = content
  const { clientName, clientImage } = authorOf(call, clientId)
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

/** What others have done with the member's contents by a tap. */
const markReminds = (call: Call, mark: Mark, remindType: number) =>
  allMarks(call, mark).flatMap(({ id, ...deed }) => {
    const content = call.state.contents.get(id)
    return isOwn(call, content) ? remindRow(call, remindType, deed, content) : []
  })

/** Comments on the member's contents, and replies to the member's comments anywhere. */
function commentReminds(call: Call) {
  const { state, member } = call
  const comments = new Map(state.comments.map((comment) => [comment.contentId, comment]))
  return state.comments.flatMap((comment) => {
    const root = state.contents.get(comment.rootContentId)
    const answered = comments.get(comment.commentContentId)
    if (!root || !(answered ? answered.clientId === member.clientId : isOwn(call, root))) return []
    return {
      ...remindRow(call, RemindType.COMMENT, comment, root),
      remindId: comment.contentId,
      id: comment.contentId,
      text: comment.text,
      commentContent: { contentId: comment.commentContentId, coverSummary: answered?.text ?? root.summary },
      contentType: kinds.answer,
    }
  })
}

const isAboutQuestion = ({ rootContent }: RemindRow) =>
  rootContent?.type === kinds.question || rootContent?.type === kinds.answer

/** Answers to the member's questions. */
const answerReminds = (call: Call) =>
  contentsOf(call, kinds.answer).flatMap((answer) => {
    const question = call.state.contents.get(answer.questionId)
    if (!isOwn(call, question)) return []
    const { contentId, type, summary: text, likeNum, rewardNum } = answer
    return {
      ...remindRow(call, RemindType.ANSWER, answer, question),
      remindId: contentId,
      id: contentId,
      type,
      contentId,
      text,
      likeNum,
      rewardNum,
      visitClient: visitorState(call, answer),
      contentType: kinds.question,
    }
  })

/** Questions that the member has been asked to answer. */
const inviteReminds = (call: Call) =>
  allMarks(call, 'question/invite/').flatMap(({ mark, id, ...deed }) => {
    const question = call.state.contents.get(Number(mark.split('/').at(-1)))
    return question && id === call.member.clientId ? remindRow(call, RemindType.INVITATION, deed, question) : []
  })

/** What others have baked from the member's recipes. */
const dishReminds = (call: Call) =>
  contentsOf(call, kinds.dish).flatMap((dish) => {
    const recipe = call.state.contents.get(dish.recipeId ?? 0)
    return isOwn(call, recipe) ? { ...remindRow(call, RemindType.WORK, dish, recipe), remindId: dish.contentId } : []
  })

/** Who has put the member's recipes into a list. */
const collectReminds = (call: Call) =>
  markReminds(call, 'collect', RemindType.COLLECT).filter(({ type }) => type === kinds.recipe)

/** Whose reward for which content a mark of thanks is for, as one number. */
const ID_SPACE = 10_000_000
const rewardId = (clientId: number, contentId: number) => clientId * ID_SPACE + contentId

const rewardReminds = (call: Call) =>
  markReminds(call, 'reward', RemindType.REWARD).map((row) => ({
    ...row,
    isThank: has(call, 'user/thank', rewardId(row.sendClientId, row.contentId)),
  }))

/** Thanks for the member's rewards. */
const thankReminds = (call: Call) =>
  allMarks(call, 'user/thank').flatMap(({ id, ...deed }) => {
    const content = call.state.contents.get(id % ID_SPACE)
    const isForMember = Math.floor(id / ID_SPACE) === call.member.clientId
    return content && isForMember ? remindRow(call, RemindType.THANK, deed, content) : []
  })

function thank(call: Call, clientId: number, contentId: number) {
  setMark(call, 'user/thank', rewardId(clientId, contentId), true)
  return { isThank: 1 }
}

const HOURS_TO_THANK = 72

/** The latest first, without what the member has done. */
const inOrder = (call: Call, rows: RemindRow[]) =>
  rows
    .filter(({ sendClientId }) => sendClientId !== call.member.clientId)
    .sort((a, b) => b.createTime.localeCompare(a.createTime) || b.remindId - a.remindId)

/** The lists of notifications. */
export const reminds = {
  comment: (call: Call) =>
    inOrder(
      call,
      commentReminds(call).filter((row) => !isAboutQuestion(row)),
    ),
  other: (call: Call) =>
    inOrder(call, [...markReminds(call, 'like', RemindType.LIKE), ...collectReminds(call), ...dishReminds(call)]),
  reward: (call: Call) => inOrder(call, [...rewardReminds(call), ...thankReminds(call)]),
  question: (call: Call) =>
    inOrder(call, [...answerReminds(call), ...inviteReminds(call), ...commentReminds(call).filter(isAboutQuestion)]),
}

const open = (inbox: keyof typeof reminds) => (call: Call) => openInbox(call, inbox, reminds[inbox](call))

export const remindAnswers: Answers = {
  'GET /remind/getShowRemindCommentInfo': (call) => ({ comment: open('comment')(call) }),
  'GET /remind/getShowRemindLikeAndCollectInfo': open('other'),
  'GET /remind/getShowRemindRewardInfo': open('reward'),
  'GET /remind/getQuestionRemindInfo': open('question'),

  'POST /content/thank': (call) => thank(call, call.number('clientId'), call.number('contentId')),
  'POST /content/thankAll': (call) => {
    for (const { sendClientId, contentId, createTime } of rewardReminds(call)) {
      if (createTime > hoursAgo(HOURS_TO_THANK)) thank(call, sendClientId, contentId)
    }
  },
}
