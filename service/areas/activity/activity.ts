import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { getBannerUrl, getSceneUrl } from '../../pictures/pictureUrls'
import { contentTypes } from '../../records'
import { getRequestedOwnContent, shuffle } from '../../shared/lookup'
import { hasMark, setMark, toggleMark } from '../../shared/marks'
import { saveDish } from '../../shared/saveDish'
import { formatHoursAgo } from '../../shared/time'
import { createStateGetter } from '../../stateGetters'
import { type Activity, activities, deadlineHoursByPhase, phaseNames } from './activities'
import {
  type ActivityEntry,
  countOwnVotes,
  getAllEntries,
  getEntries,
  hasShared,
  isEntryAvailable,
  RECIPE_LIST_ACTIVITY_ID,
  sortersByListMode,
  toEntryRow,
} from './entries'

const recipeListActivityHtml = `<h3>一起做食单</h3><p>把你的拿手方子整理成一份食单，分享给大家。</p>
  <p>每周评出 3 份人气食单，送出硅胶模具一套。</p>`

const ONE_ENTRY_KINDS: number[] = [Kind.TRIAL_APPLY, Kind.POINT_RANK_APPLY, Kind.FRIEND_ASSIST, Kind.FRIEND_ASSIST_ALT]
const ONE_VOTE_KINDS: number[] = [Kind.VOTE_WORKS, Kind.RECIPE_CONTEST, Kind.CARNIVAL_CONTEST]

function createRulesHtml({ title, summary, kind, entryType }: Activity) {
  const rules = entryType
    ? [
        '作品须为本人原创，图片清晰。',
        ONE_VOTE_KINDS.includes(kind) ? '每位用户只能投给一个作品。' : '每天可以为喜欢的作品投一票。',
        '一等奖：12 寸石板烤盘；二等奖：硅胶模具一套；参与奖：50 Mulbo。',
      ]
    : [ONE_ENTRY_KINDS.includes(kind) ? '每人只能参加一次。' : '每人可以参加多次。', '请文明参与，不要发布广告。']
  return `<h3>${title}</h3><p>${summary}！活动期间每位用户都可以参加。</p>
    ${rules.map((rule, i) => `<p>${i + 1}. ${rule}</p>`).join('')}
    <p>获奖名单在活动结束后 3 个工作日内公布。</p>`
}

const ACTIVITY_CONTENT_TYPE = 5

/**
 * Texts and pictures with which members join activities, by id. Joining takes two requests: the first posts the text or
 * picture, the second joins the activity with the id from the first response.
 */
const getPostedReplies = createStateGetter(() => new Map<number, { clientId: number; text: string; image?: string }>())

function getActivity(activityId: number) {
  const activity = activities.find(({ contentId }) => contentId === activityId)
  if (!activity) throw new RequestError('活动不存在或已下线')
  return activity
}

function toActivityRow({ contentId, title, summary, picture, phase }: Activity) {
  const [join, vote, end] = deadlineHoursByPhase[phase].map((hours) => formatHoursAgo(-hours))
  return {
    contentId,
    title,
    type: ACTIVITY_CONTENT_TYPE,
    coverTitle: `${title}（${phaseNames[phase]}）`,
    coverSummary: summary,
    coverImage: getBannerUrl(title, summary, picture, 750, 400),
    image: getSceneUrl(picture, contentId, 300, 300),
    activityJoinTime: join,
    activityVoteTime: vote,
    activityEndTime: end,
  }
}

function toActivityRecord(call: ApiCall, activity: Activity) {
  return {
    ...toActivityRow(activity),
    shareTitle: `我在Panquo参加《${activity.title}》`,
    activityIntroduce: createRulesHtml(activity),
    activityApplyText: activity.kind === Kind.TRIAL_APPLY ? '我想试用这款模具，会认真写报告！' : '我想申请试用',
    activityAwardType: activity.kind,
    activityType: activity.entryType ?? 0,
    isShowRank: hasShared(call, activity.contentId),
  }
}

function checkCanJoin(call: ApiCall, activityId: number) {
  const { clientId } = call.member
  const activity = activities.find(({ contentId }) => contentId === activityId)
  if (activity?.phase === 'ended') throw new RequestError('活动已经结束了哦', 10003)
  const hasJoined = getEntries(call, activityId).some((entry) => entry.clientId === clientId)
  if (activity && ONE_ENTRY_KINDS.includes(activity.kind) && hasJoined)
    throw new RequestError('你已经参加过了哦', 10003)
}

function getRequestedEntry(call: ApiCall) {
  const id = call.number('contentActivityComponentId')
  const entry = getAllEntries(call).find(({ contentActivityComponentId }) => contentActivityComponentId === id)
  if (!entry || !isEntryAvailable(call, entry)) throw new RequestError('参赛作品不存在或已删除')
  return entry
}

function addEntry(
  call: ApiCall,
  activityContentId: number,
  contentId: number,
  words?: Pick<ActivityEntry, 'text' | 'image'>,
) {
  const contentActivityComponentId = call.state.nextId++
  getAllEntries(call).unshift({
    contentActivityComponentId,
    activityContentId,
    contentId,
    ...words,
    clientId: call.member.clientId,
    createTime: formatHoursAgo(0),
    normalVoteNum: 0,
    expertVoteNum: 0,
    isCandidate: false,
  })
  return { activityContentId, contentActivityComponentId }
}

/**
 * Joins an activity. `joinContentId` is the id of the member's own recipe, dish or recipe list, or of the text or
 * picture from POST /activity/comment. If the activity requires none of these, it's the member's id.
 */
function joinActivity(call: ApiCall) {
  const activityId = call.number('activityContentId')
  const contentId = call.number('joinContentId')
  const { clientId, image } = call.member
  checkCanJoin(call, activityId)
  if (contentId === clientId) return addEntry(call, activityId, contentId, { image })

  const reply = getPostedReplies(call).get(contentId)
  const content = call.state.contents.get(contentId)
  if (!reply && !content) throw new RequestError('内容不存在或已删除')
  if ((reply ?? content)?.clientId !== clientId) throw new RequestError('只能用自己的内容参加')
  if (getEntries(call, activityId).some((entry) => entry.contentId === contentId))
    throw new RequestError('已经参加过了哦')
  // A recipe draft stores the id of the activity that it joins when it's published. Now that the recipe has joined,
  // delete this id.
  if (content?.type === contentTypes.recipe) content.activityContentId = undefined
  return addEntry(call, activityId, contentId, reply)
}

const paginateEntries = (call: ApiCall, list = getEntries(call, call.number('contentId'))) =>
  call.paginate((sortersByListMode[call.text('listMode')] ?? sortersByListMode.createTime)(call, list), (entry) =>
    toEntryRow(call, entry),
  )

export const activityHandlers: RequestHandlers = {
  'GET /activity/getByClientCollection': () => ({
    activity: { contentId: RECIPE_LIST_ACTIVITY_ID, activityIntroduce: recipeListActivityHtml },
  }),
  'GET /activity/getComponentByClientCollection': (call) => ({
    activity: {
      component: call.paginate(getEntries(call, RECIPE_LIST_ACTIVITY_ID), (entry) => toEntryRow(call, entry)),
    },
  }),

  'GET /activity/getActivitys': (call) =>
    call.paginate(
      [...activities].sort((a, b) => deadlineHoursByPhase[b.phase][2] - deadlineHoursByPhase[a.phase][2]),
      toActivityRow,
    ),
  'GET /activity/get': (call) => ({
    activity: toActivityRecord(call, getActivity(call.number('contentId'))),
    client: { clientId: call.visitor?.clientId ?? 0, image: call.visitor?.image ?? '' },
  }),
  'GET /activity/getComponent': (call) => ({ activity: { component: paginateEntries(call) } }),
  'GET /activity/getCandidateComponent': (call) => {
    const chosen = getEntries(call, call.number('contentId')).filter(({ isCandidate }) => isCandidate)
    const isChosen = ['voting', 'ended'].includes(getActivity(call.number('contentId')).phase)
    return { activity: { component: paginateEntries(call, isChosen ? chosen : []) } }
  },
  'GET /activity/getClientComponent': (call) => {
    const own = getEntries(call, call.number('contentId')).filter(({ clientId }) => clientId === call.visitor?.clientId)
    return { activity: { activityClient: paginateEntries(call, own) } }
  },
  'GET /activity/getrandcomponent': (call) => ({
    activity: {
      component: call.paginate(shuffle(getEntries(call, call.number('contentId'))), (entry) => toEntryRow(call, entry)),
    },
  }),

  'GET /activity/canJoin': (call) => checkCanJoin(call, call.number('contentId')),
  'POST /activity/share': (call) => setMark(call, 'activity/share', call.number('contentId'), true),
  'POST /activity/comment': (call) => {
    const { clientId } = call.member
    const text = call.text('text')
    if (!text.trim()) throw new RequestError('请输入回复内容')
    const id = call.state.nextId++
    getPostedReplies(call).set(id, { clientId, text, image: call.text('image') || undefined })
    return id
  },
  'POST /activity/join': joinActivity,
  'POST /dish/addAndJoinActivity': (call) => {
    const activityId = call.number('activityContentId')
    checkCanJoin(call, activityId)
    const { contentId } = saveDish(call)
    return { dishContentId: contentId, activityComponent: addEntry(call, activityId, contentId) }
  },
  'POST /activity/joinDraft': (call) => {
    const recipe = getRequestedOwnContent(call, contentTypes.recipe, 'joinContentId')
    recipe.activityContentId = call.number('activityContentId')
  },

  'GET /activity/getSingleComponent': (call) => toEntryRow(call, getRequestedEntry(call)),
  'POST /activity/normalVote': (call) => {
    const entry = getRequestedEntry(call)
    const kind = activities.find(({ contentId }) => contentId === entry.activityContentId)?.kind ?? 0
    call.requireLogin()
    if (ONE_VOTE_KINDS.includes(kind) && countOwnVotes(call, entry.activityContentId))
      throw new RequestError('每位用户只能投给一个作品哦')
    if (hasMark(call, 'activity/vote', entry.contentActivityComponentId)) throw new RequestError('今天已经投过票了')
    entry.normalVoteNum += toggleMark(call, 'activity/vote', entry.contentActivityComponentId)
    return { normalVoteNum: entry.normalVoteNum, hasNormalVote: true }
  },
}
