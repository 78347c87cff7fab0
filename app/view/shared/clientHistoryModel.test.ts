import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { clientHistoryModel } from './clientHistoryModel'

jest.mock('@/core/util/message')

const recipe = (contentId: number) => ({
  clientBrowseRecordId: contentId + 100,
  contentId,
  recipe: { type: 2, contentId, coverTitle: '戚风' },
})
const server = mockServer({
  '/browserecords/getbrowserecords': {
    count: 25,
    data: [{ ...recipe(0), recipe: null }, recipe(1), recipe(2), recipe(3)],
  },
  '/education/getCourseHistory': [{ clientCourseActionId: 9, course: { educationCourseId: 501 } }],
})

test('deletes the selected rows, or the whole history if all are selected', async () => {
  const model = createModel(clientHistoryModel, { __url: '/history', __update: jest.fn() })
  await model.fetch('recipe')
  await model.fetch('lesson')
  expect(model.get('recipe').get('data').first()?.toJS()).toMatchObject({ link: '/recipe/1', coverTitle: '戚风' })

  model.select('recipe', 103)
  model.select('recipe', 101)
  await model.delete('recipe')
  model.selectAll('recipe')
  await model.delete('recipe')
  model.select('lesson', 9)
  await model.delete('lesson')
  expect(server.requests.filter(([path]) => path.includes('/del'))).toEqual([
    ['/browserecords/del', { contentIds: [1, 3], isCheckAll: false }],
    ['/browserecords/del', { contentIds: [], isCheckAll: true }],
    ['/education/delCourseHistory', { courseIds: [501], isCheckAll: false }],
  ])
  expect(server.requests).toHaveLength(8)
})
