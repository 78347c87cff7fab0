import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { circleModel } from './circleModel'

const get = jest.spyOn(http, 'get')
const createPost = (contentId: number, communityHotNum: number) => ({ contentId, type: 4, communityHotNum })
const createResponse = (rows: object[], isFollow = 1) => ({
  code: 0,
  msg: '',
  data: { isFollow, community: { communityId: 31, isShow: 4 }, content: { count: 99, data: rows } },
})
const firstPage = Array.from({ length: 30 }, (_, i) => createPost(100 - i, i % 3))

const createCircleModel = () => createModel(circleModel, { __url: '/bakingCircle/31', __update: jest.fn() })

test('sorts each page by popularity, shows no post twice, and updates a liked post in both lists', async () => {
  const circle = createCircleModel()
  const ids = () =>
    circle.getLists().map((list) =>
      list
        .get('data')
        .map((row) => row.get('contentId'))
        .toArray(),
    )
  get.mockResolvedValueOnce(createResponse(firstPage) as never)
  await circle.fetch()
  get.mockResolvedValueOnce(createResponse([createPost(71, 2), createPost(50, 1), createPost(49, 9)]) as never)
  await circle.posts.fetchNext()
  expect(get).toHaveBeenLastCalledWith(expect.anything(), { pageIndex: 30, pageSize: 30, contentId: 71 })

  const [hottest, newest] = ids()
  expect(hottest.slice(0, 3)).toEqual([98, 95, 92])
  expect(hottest.slice(-2)).toEqual([49, 50])
  expect(newest.slice(-3)).toEqual([71, 50, 49])

  new loginClientModel().set({ clientId: 5 })
  jest.spyOn(http, 'post').mockResolvedValue({ code: 0, msg: '', data: { likeNum: 8 } } as never)
  jest.spyOn(http, 'tryFetchRemind').mockImplementation()
  circle.feedActions.like(49)
  await new Promise(setImmediate)
  for (const list of circle.getLists()) {
    expect(
      list
        .get('data')
        .find((row) => row.get('contentId') === 49)
        ?.get('likeNum'),
    ).toBe(8)
  }
})

test('opens a circle without posts if the server leaves out the empty list', async () => {
  const circle = createCircleModel()
  get.mockResolvedValueOnce({ code: 0, msg: '', data: { community: { communityId: 31, name: '面包' } } } as never)
  expect(await circle.fetch()).toBe(true)
  expect(circle.circle.get().get('title')).toBe('面包')
})

test('a response to an earlier request does not undo that the user has followed the circle', async () => {
  const [circle, circleOnOtherScreen] = [createCircleModel(), createCircleModel()]
  get.mockResolvedValue(createResponse(firstPage, 0) as never)
  await Promise.all([circle.fetch(), circleOnOtherScreen.fetch()])

  let resolveResponse!: () => void
  get.mockReturnValueOnce(
    new Promise((resolve) => {
      resolveResponse = () => resolve(createResponse(firstPage, 0) as never)
    }),
  )
  const loading = circle.fetch()
  jest.spyOn(http, 'post').mockResolvedValue({ code: 0, msg: '', data: { isFollow: 1 } } as never)
  await circle.followCommunity()
  get.mockResolvedValue(createResponse(firstPage, 1) as never)
  resolveResponse()
  await loading
  for (const one of [circle, circleOnOtherScreen]) expect(one.circle.get().get('isFollow')).toBeTruthy()
})
