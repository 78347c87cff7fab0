import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { type Comment, contentTypes } from '../../records'
import { getContents, getRequestedContent, getTopLevelComments } from '../../shared/lookup'
import { handleCollect, handleFollow, handleLike, handleReward } from '../../shared/reactions'
import { getAuthorFields } from '../../shared/rows'
import { formatHoursAgo } from '../../shared/time'

function toCommentRow(call: ApiCall, comment: Comment) {
  const { clientName, clientImage } = getAuthorFields(call, comment.clientId)
  const answered = call.state.comments.find(({ contentId }) => contentId === comment.commentContentId)
  return {
    ...comment,
    rootCommentContentId: comment.rootContentId,
    floorCommentContentId: comment.floorContentId,
    clientName,
    clientImage,
    commentClientName: answered ? getAuthorFields(call, answered.clientId).clientName : '',
  }
}

/** `floor` is the first comment of a thread. */
const toThreadRow = (call: ApiCall, floor: Comment) => ({
  ...toCommentRow(call, floor),
  comments: {
    data: call.state.comments
      .filter(({ floorContentId, contentId }) => floorContentId === floor.contentId && contentId !== floor.contentId)
      .map((reply) => toCommentRow(call, reply)),
  },
})

function paginateThreads(call: ApiCall, isWanted = (_: Comment) => true) {
  const threads = getTopLevelComments(call, call.number('contentId')).filter(isWanted)
  return call.paginate(threads, (floor) => toThreadRow(call, floor))
}

function writeComment(call: ApiCall) {
  const { state, member } = call
  const text = call.text('text').trim()
  if (!text) throw new RequestError('评论内容不能为空')
  const answered = state.comments.find(({ contentId }) => contentId === call.number('contentId'))
  const root = answered?.rootContentId ?? call.number('contentId')
  if (!state.contents.has(root)) throw new RequestError('内容不存在或已删除')
  const contentId = state.nextId++
  state.comments.push({
    contentId,
    rootContentId: root,
    commentContentId: call.number('contentId'),
    floorContentId: answered?.floorContentId ?? contentId,
    clientId: member.clientId,
    text,
    createTime: formatHoursAgo(0),
  })
}

const reportReasons = ['广告或垃圾信息', '盗用他人图片或食谱', '色情低俗', '人身攻击', '虚假信息']

export const socialHandlers: RequestHandlers = {
  'POST /content/like': handleLike,
  'POST /dish/like': handleLike,
  'POST /question/like': handleLike,
  'POST /recipe/like': handleLike,
  'POST /content/collect': handleCollect,
  'POST /article/collect': handleCollect,
  'POST /question/collect': handleCollect,
  'POST /content/reward': handleReward,
  'POST /client/follow': (call) => handleFollow(call, true),
  'POST /client/unfollow': (call) => handleFollow(call, false),

  'GET /comment/getFloor': (call) => paginateThreads(call),
  'GET /comment/getFloorByTeacher': (call) => {
    const homework = getRequestedContent(call)
    const courseId = 'courseId' in homework && homework.courseId
    const teacher = getContents(call, contentTypes.course).find((course) => course.courseId === courseId)?.clientId
    return paginateThreads(call, ({ clientId }) => clientId === teacher).data
  },
  'POST /comment/writeComment': writeComment,

  'GET /client/getReportReason': () => reportReasons.map((text, i) => ({ reportReasonId: i + 1, text })),
  'POST /client/report': (call) => call.requireLogin(),
}
