import type { Answers } from '../../call'
import { kinds, type Recipe } from '../../records'
import { classifyNamed } from '../../shared/classify'
import { contentsOf, SAMPLE_MEMBER } from '../../shared/lookup'
import { post } from '../../shared/post'
import { contentRow } from '../../shared/rows'

const FIRST_ID = 14_001
const DRAFT = 1

const draft = (index: number, title: string, summary: string): Recipe => ({
  ...post({
    contentId: FIRST_ID + index,
    clientId: SAMPLE_MEMBER,
    title,
    summary,
    picture: index ? ['bread', 'butter'] : ['chiffon-vanilla', 'lemon'],
    hours: 20 + index * 50,
  }),
  type: kinds.recipe,
  state: DRAFT,
  tip: '',
  quantity: 1,
  unit: '个',
  material: [{ contentRecipeMaterialId: FIRST_ID + index, name: '低筋面粉', weight: '90g' }],
  step: [],
  classify: classifyNamed(index ? '面包/吐司/奶香吐司' : '蛋糕/基础蛋糕/戚风蛋糕'),
  communityId: index ? 0 : 31,
})

export const createDrafts = () => [
  draft(0, '柠檬戚风，第三次尝试', '前两次都塌了，这次先记下来'),
  draft(1, '周末的牛奶吐司', ''),
]

export const draftAnswers: Answers = {
  'GET /v2/client/getDraft': (call) => {
    const { clientId } = call.member
    const drafts = contentsOf(call, kinds.recipe).filter((one) => one.state === DRAFT && one.clientId === clientId)
    return call.page(drafts, (one) => contentRow(call, one)).data
  },
}
