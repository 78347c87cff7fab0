import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { type Answers, type Call, Refusal } from '../../call'
import { ownState } from '../../ownState'
import { banner, scene } from '../../pictures/addresses'
import { kinds } from '../../records'
import { addDish } from '../../shared/addDish'
import { ownContentAt, shuffled } from '../../shared/lookup'
import { flip, has, setMark } from '../../shared/marks'
import { hoursAgo } from '../../shared/time'
import { type ActivityRecord, activities, phaseNames, timetable } from './activities'
import {
  COLLECTION_ACTIVITY,
  type Entry,
  entries,
  entriesOf,
  entryRow,
  hasShared,
  isThere,
  orders,
  votesOf,
} from './entries'

const introduction = `<h3>一起做食单</h3><p>把你的拿手方子整理成一份食单，分享给大家。</p>
  <p>每周评出 3 份人气食单，送出硅胶模具一套。</p>`

const rules = ({ title, line }: ActivityRecord) => `<h3>${title}</h3><p>${line}！活动期间每位用户都可以参加。</p>
  <p>1. 作品须为本人原创，图片清晰。</p><p>2. 每天可以为喜欢的作品投一票。</p>
  <p>3. 一等奖：12 寸石板烤盘；二等奖：硅胶模具一套；参与奖：50 Mulbo。</p>
  <p>获奖名单在活动结束后 3 个工作日内公布。</p>`

const ACTIVITY = 5

/** Where a new entry has its words from, if it is no content with a page of its own. */
const replies = ownState(() => new Map<number, { clientId: number; text: string; image?: string }>())

function find(activityId: number) {
  const activity = activities.find(({ contentId }) => contentId === activityId)
  if (!activity) throw new Refusal('活动不存在或已下线')
  return activity
}

function activityRow({ contentId, title, line, picture, phase }: ActivityRecord) {
  const [join, vote, end] = timetable[phase].map((hours) => hoursAgo(-hours))
  return {
    contentId,
    title,
    type: ACTIVITY,
    coverTitle: `${title}（${phaseNames[phase]}）`,
    coverSummary: line,
    coverImage: banner(title, line, picture, 750, 400),
    image: scene(picture, contentId, 300, 300),
    activityJoinTime: join,
    activityVoteTime: vote,
    activityEndTime: end,
  }
}

function activityRecord(call: Call, activity: ActivityRecord) {
  return {
    ...activityRow(activity),
    shareTitle: `我在Panquo参加《${activity.title}》`,
    activityIntroduce: rules(activity),
    activityApplyText: activity.kind === Kind.TRIAL_APPLY ? '我想试用这款模具，会认真写报告！' : '我想申请试用',
    activityAwardType: activity.kind,
    activityType: activity.mode ?? 0,
    isShowRank: hasShared(call, activity.contentId),
  }
}

/** One to a member. */
const SINGLE: number[] = [Kind.TRIAL_APPLY, Kind.POINT_RANK_APPLY, Kind.FRIEND_ASSIST, Kind.FRIEND_ASSIST_ALT]

function checkJoin(call: Call, activityId: number) {
  const { clientId } = call.member
  const activity = activities.find(({ contentId }) => contentId === activityId)
  if (activity?.phase === 'ended') throw new Refusal('活动已经结束了哦', 10003)
  const hasJoined = entriesOf(call, activityId).some((entry) => entry.clientId === clientId)
  if (activity && SINGLE.includes(activity.kind) && hasJoined) throw new Refusal('你已经参加过了哦', 10003)
}

function entryAt(call: Call) {
  const id = call.number('contentActivityComponentId')
  const entry = entries(call).find(({ contentActivityComponentId }) => contentActivityComponentId === id)
  if (!entry || !isThere(call, entry)) throw new Refusal('参赛作品不存在或已删除')
  return entry
}

function enter(call: Call, activityContentId: number, contentId: number, words?: Pick<Entry, 'text' | 'image'>) {
  const contentActivityComponentId = call.state.nextId++
  entries(call).unshift({
    contentActivityComponentId,
    activityContentId,
    contentId,
    ...words,
    clientId: call.member.clientId,
    createTime: hoursAgo(0),
    normalVoteNum: 0,
    expertVoteNum: 0,
    isCandidate: false,
  })
  return { activityContentId, contentActivityComponentId }
}

/** Enters content of the member's own, a reply, or the member. */
function join(call: Call) {
  const activityId = call.number('activityContentId')
  const contentId = call.number('joinContentId')
  const { clientId, image } = call.member
  checkJoin(call, activityId)
  if (contentId === clientId) return enter(call, activityId, contentId, { image })

  const reply = replies(call).get(contentId)
  const content = call.state.contents.get(contentId)
  if (!reply && !content) throw new Refusal('内容不存在或已删除')
  if ((reply ?? content)?.clientId !== clientId) throw new Refusal('只能用自己的内容参加')
  if (entriesOf(call, activityId).some((entry) => entry.contentId === contentId)) throw new Refusal('已经参加过了哦')
  // A recipe that was begun for the activity is in it now.
  if (content?.type === kinds.recipe) content.activityContentId = undefined
  return enter(call, activityId, contentId, reply)
}

/** The entries of an activity in the order asked for. */
const component = (call: Call, list = entriesOf(call, call.number('contentId'))) =>
  call.page((orders[call.text('listMode')] ?? orders.createTime)(call, list), (entry) => entryRow(call, entry))

export const activityAnswers: Answers = {
  'GET /activity/getByClientCollection': () => ({
    activity: { contentId: COLLECTION_ACTIVITY, activityIntroduce: introduction },
  }),
  'GET /activity/getComponentByClientCollection': (call) => ({
    activity: { component: call.page(entriesOf(call, COLLECTION_ACTIVITY), (entry) => entryRow(call, entry)) },
  }),

  'GET /activity/getActivitys': (call) =>
    call.page(
      [...activities].sort((a, b) => timetable[b.phase][2] - timetable[a.phase][2]),
      activityRow,
    ),
  'GET /activity/get': (call) => ({
    activity: activityRecord(call, find(call.number('contentId'))),
    client: { clientId: call.visitor?.clientId ?? 0, image: call.visitor?.image ?? '' },
  }),
  'GET /activity/getComponent': (call) => ({ activity: { component: component(call) } }),
  'GET /activity/getCandidateComponent': (call) => {
    const chosen = entriesOf(call, call.number('contentId')).filter(({ isCandidate }) => isCandidate)
    const isChosen = ['voting', 'ended'].includes(find(call.number('contentId')).phase)
    return { activity: { component: component(call, isChosen ? chosen : []) } }
  },
  'GET /activity/getClientComponent': (call) => {
    const own = entriesOf(call, call.number('contentId')).filter(({ clientId }) => clientId === call.visitor?.clientId)
    return { activity: { activityClient: component(call, own) } }
  },
  'GET /activity/getrandcomponent': (call) => ({
    activity: {
      component: call.page(shuffled(entriesOf(call, call.number('contentId'))), (entry) => entryRow(call, entry)),
    },
  }),

  'GET /activity/canJoin': (call) => checkJoin(call, call.number('contentId')),
  'POST /activity/share': (call) => setMark(call, 'activity/share', call.number('contentId'), true),
  'POST /activity/comment': (call) => {
    const { clientId } = call.member
    const text = call.text('text')
    if (!text.trim()) throw new Refusal('请输入回复内容')
    const id = call.state.nextId++
    replies(call).set(id, { clientId, text, image: call.text('image') || undefined })
    return id
  },
  'POST /activity/join': join,
  'POST /dish/addAndJoinActivity': (call) => {
    const activityId = call.number('activityContentId')
    checkJoin(call, activityId)
    const { contentId } = addDish(call)
    return { dishContentId: contentId, activityComponent: enter(call, activityId, contentId) }
  },
  'POST /activity/joinDraft': (call) => {
    const recipe = ownContentAt(call, kinds.recipe, 'joinContentId')
    recipe.activityContentId = call.number('activityContentId')
  },

  'GET /activity/getSingleComponent': (call) => entryRow(call, entryAt(call)),
  'POST /activity/normalVote': (call) => {
    const entry = entryAt(call)
    const { member } = call
    const kind = activities.find(({ contentId }) => contentId === entry.activityContentId)?.kind
    if (has(call, 'activity/vote', entry.contentActivityComponentId)) throw new Refusal('今天已经投过票了')
    const isOneOnly = kind === Kind.RECIPE_CONTEST || kind === Kind.CARNIVAL_CONTEST
    if (isOneOnly && member && votesOf(call, entry.activityContentId)) throw new Refusal('每位用户只能投给一个作品哦')
    entry.normalVoteNum += flip(call, 'activity/vote', entry.contentActivityComponentId)
    return { normalVoteNum: entry.normalVoteNum, hasNormalVote: true }
  },
}
