import { type Answers, type Call, Refusal } from '../../call'
import { type Comment, kinds } from '../../records'
import { contentAt, contentsOf, threadsBelow } from '../../shared/lookup'
import { collect, follow, like, rewardContent } from '../../shared/reactions'
import { authorOf } from '../../shared/rows'
import { hoursAgo } from '../../shared/time'

function commentRow(call: Call, comment: Comment) {
  const { clientName, clientImage } = authorOf(call, comment.clientId)
  const answered = call.state.comments.find(({ contentId }) => contentId === comment.commentContentId)
  return {
    ...comment,
    rootCommentContentId: comment.rootContentId,
    floorCommentContentId: comment.floorContentId,
    clientName,
    clientImage,
    commentClientName: answered ? authorOf(call, answered.clientId).clientName : '',
  }
}

/** A comment with the replies of its thread, oldest first. */
const floorRow = (call: Call, floor: Comment) => ({
  ...commentRow(call, floor),
  comments: {
    data: call.state.comments
      .filter(({ floorContentId, contentId }) => floorContentId === floor.contentId && contentId !== floor.contentId)
      .map((reply) => commentRow(call, reply)),
  },
})

/** The threads below a piece of content, newest first. */
function floors(call: Call, isWanted = (_: Comment) => true) {
  const threads = threadsBelow(call, call.number('contentId')).filter(isWanted)
  return call.page(threads, (floor) => floorRow(call, floor))
}

function writeComment(call: Call) {
  const { state, member } = call
  const text = call.text('text').trim()
  if (!text) throw new Refusal('评论内容不能为空')
  const answered = state.comments.find(({ contentId }) => contentId === call.number('contentId'))
  const root = answered?.rootContentId ?? call.number('contentId')
  if (!state.contents.has(root)) throw new Refusal('内容不存在或已删除')
  const contentId = state.nextId++
  state.comments.push({
    contentId,
    rootContentId: root,
    commentContentId: call.number('contentId'),
    floorContentId: answered?.floorContentId ?? contentId,
    clientId: member.clientId,
    text,
    createTime: hoursAgo(0),
  })
}

const reportReasons = ['广告或垃圾信息', '盗用他人图片或食谱', '色情低俗', '人身攻击', '虚假信息']

/** What people do with each other's content. */
export const socialAnswers: Answers = {
  'POST /content/like': like,
  'POST /dish/like': like,
  'POST /question/like': like,
  'POST /recipe/like': like,
  'POST /content/collect': collect,
  'POST /article/collect': collect,
  'POST /question/collect': collect,
  'POST /content/reward': rewardContent,
  'POST /client/follow': (call) => follow(call, true),
  'POST /client/unfollow': (call) => follow(call, false),

  'GET /comment/getFloor': (call) => floors(call),
  /** What the teacher says about a homework. */
  'GET /comment/getFloorByTeacher': (call) => {
    const homework = contentAt(call)
    const courseId = 'courseId' in homework && homework.courseId
    const teacher = contentsOf(call, kinds.course).find((course) => course.courseId === courseId)?.clientId
    return floors(call, ({ clientId }) => clientId === teacher).data
  },
  'POST /comment/writeComment': writeComment,

  'GET /client/getReportReason': () => reportReasons.map((text, i) => ({ reportReasonId: i + 1, text })),
  'POST /client/report': (call) => call.requireLogin(),
}
