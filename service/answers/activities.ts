import { type Answers, type Call, Refusal } from '../call'
import { contentAt, contentOfKindAt } from '../lookup'
import { kinds } from '../records'
import { contentRow } from '../rows'

const COLLECTION_ACTIVITY = 9901

const introduction = `<h3>一起做食单</h3><p>把你的拿手方子整理成一份食单，分享给大家。</p>
  <p>每周评出 3 份人气食单，送出硅胶模具一套。</p>`

const entriesOf = ({ state }: Call, activityId: number) => state.activityEntries.get(activityId) ?? []

/** Enters content of the member's own. */
function join(call: Call) {
  const { state, member } = call
  const activityId = call.number('activityContentId')
  const content = contentAt(call, 'joinContentId')
  const entries = entriesOf(call, activityId)
  if (content.clientId !== member.clientId) throw new Refusal('只能用自己的内容参加')
  if (entries.includes(content.contentId)) throw new Refusal('已经参加过了哦')
  state.activityEntries.set(activityId, [content.contentId, ...entries])
  return { contentActivityComponentId: content.contentId }
}

export const activityAnswers: Answers = {
  'GET /activity/getByClientCollection': () => ({
    activity: { contentId: COLLECTION_ACTIVITY, activityIntroduce: introduction },
  }),
  'GET /activity/getComponentByClientCollection': (call) => {
    const entries = entriesOf(call, COLLECTION_ACTIVITY).flatMap((id) => call.state.contents.get(id) ?? [])
    const component = call.page(entries, (content) => ({
      ...contentRow(call, content),
      contentActivityComponentId: content.contentId,
    }))
    return { activity: { component } }
  },
  'GET /activity/canJoin': (call) => call.requireLogin(),
  'POST /activity/join': join,
  'POST /activity/joinDraft': (call) => {
    const recipe = contentOfKindAt(call, kinds.recipe, 'joinContentId')
    if (recipe.clientId !== call.member.clientId) throw new Refusal('只能用自己的内容参加')
    recipe.activityContentId = call.number('activityContentId')
  },
}
