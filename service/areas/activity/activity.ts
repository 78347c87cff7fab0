import { type Answers, type Call, Refusal } from '../../call'
import { ownState } from '../../ownState'
import { kinds } from '../../records'
import { addDish } from '../../shared/addDish'
import { contentAt, ownContentAt } from '../../shared/lookup'
import { flip, has } from '../../shared/marks'
import { contentRow } from '../../shared/rows'

const COLLECTION_ACTIVITY = 9901
const FIRST_ENTRY = 10_001

const introduction = `<h3>一起做食单</h3><p>把你的拿手方子整理成一份食单，分享给大家。</p>
  <p>每周评出 3 份人气食单，送出硅胶模具一套。</p>`

/** Content that takes part in an activity. */
interface Entry {
  contentActivityComponentId: number
  activityContentId: number
  contentId: number
  normalVoteNum: number
}

/** The newest first. */
const entries = ownState(() =>
  [9003, 9006, 9001, 9011].map(
    (contentId, i): Entry => ({
      contentActivityComponentId: FIRST_ENTRY + i,
      activityContentId: COLLECTION_ACTIVITY,
      contentId,
      normalVoteNum: 48 - i * 7,
    }),
  ),
)

function entryRow(call: Call, entry: Entry) {
  const content = call.state.contents.get(entry.contentId)
  const hasNormalVote = has(call, 'activity/vote', entry.contentActivityComponentId)
  return { ...(content && contentRow(call, content)), ...entry, hasNormalVote }
}

function entryAt(call: Call) {
  const id = call.number('contentActivityComponentId')
  const entry = entries(call).find(({ contentActivityComponentId }) => contentActivityComponentId === id)
  if (!entry) throw new Refusal('参赛作品不存在或已删除')
  return entry
}

function enter(call: Call, activityContentId: number, contentId: number) {
  const contentActivityComponentId = call.state.nextId++
  entries(call).unshift({ contentActivityComponentId, activityContentId, contentId, normalVoteNum: 0 })
  return { activityContentId, contentActivityComponentId }
}

/** Enters content of the member's own. */
function join(call: Call) {
  const activityContentId = call.number('activityContentId')
  const content = contentAt(call, 'joinContentId')
  const { clientId, contentId } = content
  if (clientId !== call.member.clientId) throw new Refusal('只能用自己的内容参加')
  const isEntered = entries(call).some(
    (entry) => entry.contentId === contentId && entry.activityContentId === activityContentId,
  )
  if (isEntered) throw new Refusal('已经参加过了哦')
  // A recipe that was begun for the activity is in it now.
  if (content.type === kinds.recipe) content.activityContentId = undefined
  return enter(call, activityContentId, contentId)
}

export const activityAnswers: Answers = {
  'GET /activity/getByClientCollection': () => ({
    activity: { contentId: COLLECTION_ACTIVITY, activityIntroduce: introduction },
  }),
  'GET /activity/getComponentByClientCollection': (call) => {
    const joined = entries(call).filter(({ activityContentId }) => activityContentId === COLLECTION_ACTIVITY)
    return { activity: { component: call.page(joined, (entry) => entryRow(call, entry)) } }
  },
  'GET /activity/canJoin': (call) => call.requireLogin(),
  'POST /activity/join': join,
  'POST /dish/addAndJoinActivity': (call) => {
    const { contentId } = addDish(call)
    return { dishContentId: contentId, activityComponent: enter(call, call.number('activityContentId'), contentId) }
  },
  'POST /activity/joinDraft': (call) => {
    const recipe = ownContentAt(call, kinds.recipe, 'joinContentId')
    recipe.activityContentId = call.number('activityContentId')
  },

  'GET /activity/getSingleComponent': (call) => entryRow(call, entryAt(call)),
  'POST /activity/normalVote': (call) => {
    const entry = entryAt(call)
    if (has(call, 'activity/vote', entry.contentActivityComponentId)) throw new Refusal('今天已经投过票了')
    entry.normalVoteNum += flip(call, 'activity/vote', entry.contentActivityComponentId)
    return { normalVoteNum: entry.normalVoteNum, hasNormalVote: 1 }
  },
}
