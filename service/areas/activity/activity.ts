import { type Answers, type Call, Refusal } from '../../call'
import { ownState } from '../../ownState'
import { kinds } from '../../records'
import { contentAt, ownContentAt } from '../../shared/lookup'
import { contentRow } from '../../shared/rows'

const COLLECTION_ACTIVITY = 9901

const introduction = `<h3>一起做食单</h3><p>把你的拿手方子整理成一份食单，分享给大家。</p>
  <p>每周评出 3 份人气食单，送出硅胶模具一套。</p>`

/** The ids of what takes part in each activity, newest first. */
const entries = ownState(() => new Map([[COLLECTION_ACTIVITY, [9003, 9006, 9001, 9011]]]))

const entriesOf = (call: Call, activityId: number) => entries(call).get(activityId) ?? []

/** Enters content of the member's own. */
function join(call: Call) {
  const activityId = call.number('activityContentId')
  const content = contentAt(call, 'joinContentId')
  const others = entriesOf(call, activityId)
  if (content.clientId !== call.member.clientId) throw new Refusal('只能用自己的内容参加')
  if (others.includes(content.contentId)) throw new Refusal('已经参加过了哦')
  entries(call).set(activityId, [content.contentId, ...others])
  return { contentActivityComponentId: content.contentId }
}

export const activityAnswers: Answers = {
  'GET /activity/getByClientCollection': () => ({
    activity: { contentId: COLLECTION_ACTIVITY, activityIntroduce: introduction },
  }),
  'GET /activity/getComponentByClientCollection': (call) => {
    const contents = entriesOf(call, COLLECTION_ACTIVITY).flatMap((id) => call.state.contents.get(id) ?? [])
    const component = call.page(contents, (content) => ({
      ...contentRow(call, content),
      contentActivityComponentId: content.contentId,
    }))
    return { activity: { component } }
  },
  'GET /activity/canJoin': (call) => call.requireLogin(),
  'POST /activity/join': join,
  'POST /activity/joinDraft': (call) => {
    const recipe = ownContentAt(call, kinds.recipe, 'joinContentId')
    recipe.activityContentId = call.number('activityContentId')
  },
}
