import { createModel } from '@/core/framework/createClass'
import { mockServer, Rejection } from '@/testing/mockServer'
import { _recommendDataFilter, recommendRecipeModel } from './recommendRecipeModel'

jest.mock('@/core/util/message')

const rows = [
  { contentId: 5, type: 2, clientId: 12, isFollow: 1, likeNum: 10 },
  { contentId: 6, type: 2 },
]

test('updates a row after a like, and restores it when the server rejects an unfollow', async () => {
  const server = mockServer({
    '/feed/getMustDo': { content: rows },
    '/content/like': { likeNum: 12, visitClient: { likeNum: 1 } },
    '/client/unfollow': new Rejection(),
  })
  const model = createModel(recommendRecipeModel, { __update: jest.fn() })
  await model.fetch(1)
  const row = () => model.get().get('data').first()
  await model.like(0)
  expect(row()?.toJS()).toMatchObject({ likeNum: 12, visitClient: { likeNum: 1 } })
  await model.follow(0)
  expect(server.requests.at(-1)).toEqual(['/client/unfollow', { clientId: 12 }])
  expect(row()?.get('isFollow')).toBe(1)
})

test('links each type of content in the first tab to its page', () => {
  const links = [
    [{ contentType: 16, courseOwnerType: 1, courseId: 4 }, '/live/lesson/4'],
    [{ contentType: 16, courseOwnerType: 2, courseId: 4 }, '/lesson?contentId=4'],
    [{ contentType: 16, courseOwnerType: 3, courseId: 9, link: '/old' }, '/newbie/video?contentId=9'],
    [{ contentType: 15, contentId: 5 }, '/collection/5'],
    [{ contentType: 2, contentId: 8 }, '/recipe/8'],
    [{ contentType: 2, contentId: 8, link: '/mall' }, '/mall'],
  ] as const
  const { data } = _recommendDataFilter({ count: 0, data: links.map(([row]) => row) as never })
  expect(data.map(({ link }) => link)).toEqual(links.map(([, link]) => link))
})
