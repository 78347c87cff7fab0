import type { RequestHandlers } from '../../apiCall'
import { contentTypes, type Recipe, recipeStates } from '../../records'
import { getCategoryPathByNames } from '../../shared/categories'
import { createSampleFields } from '../../shared/contentFields'
import { getContents, TEST_MEMBER_ID } from '../../shared/lookup'
import { toContentRow } from '../../shared/rows'

const FIRST_ID = 14_001

const createDraft = (index: number, title: string, summary: string): Recipe => ({
  ...createSampleFields({
    contentId: FIRST_ID + index,
    clientId: TEST_MEMBER_ID,
    title,
    summary,
    picture: index ? ['bread', 'butter'] : ['chiffon-vanilla', 'lemon'],
    hoursAgo: 20 + index * 50,
  }),
  type: contentTypes.recipe,
  state: recipeStates.draft,
  tip: '',
  quantity: 1,
  unit: '个',
  material: [{ contentRecipeMaterialId: FIRST_ID + index, name: '低筋面粉', weight: '90g' }],
  step: [],
  classify: getCategoryPathByNames(index ? '面包/吐司/奶香吐司' : '蛋糕/基础蛋糕/戚风蛋糕'),
  communityId: index ? 0 : 31,
})

export const createDrafts = () => [
  createDraft(0, '柠檬戚风，第三次尝试', '前两次都塌了，这次先记下来'),
  createDraft(1, '周末的牛奶吐司', ''),
]

export const draftHandlers: RequestHandlers = {
  'GET /v2/client/getDraft': (call) => {
    const { clientId } = call.member
    const drafts = getContents(call, contentTypes.recipe).filter(
      (one) => one.state === recipeStates.draft && one.clientId === clientId,
    )
    return call.paginate(drafts, (one) => toContentRow(call, one)).data
  },
}
