import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { remindListModel } from './remindListModel'

const rows = [
  { remindId: 1, remindType: 1, type: 2, contentId: 8, rootContent: { type: 4, contentId: 9 } },
  { remindId: 2, remindType: 6, rootContent: {}, activityComponent: { contentActivityComponentId: 7 } },
]

test('adds a link to the notification’s own content, and one to the content that it refers to', async () => {
  mockServer({ '/remind/getShowRemindCommentInfo': { comment: { count: 2, data: rows } } })
  const { list } = createModel(remindListModel, { __url: '/remind/comment', __update: jest.fn() })
  await list.fetch()
  const links = list.get().get('data')
  expect(links.map((row) => [row.get('link'), row.get('rootLink')]).toJS()).toEqual([
    ['/recipe/8', '/dish/9'],
    ['/activityComponent/7', '/activityComponent/7'],
  ])
})
