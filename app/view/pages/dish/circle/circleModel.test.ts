import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { mockServer } from '@/testing/mockServer'
import { circleModel } from './circleModel'

const loadPosts = jest.fn()
mockServer({
  '/feed/getNewByCommunity': loadPosts,
  '/content/like': { likeNum: 8 },
  '/client/followCommunity': { isFollow: 1 },
})
const createPost = (contentId: number, communityHotNum: number) => ({ contentId, type: 4, communityHotNum })
const createPage = (rows: object[], isFollow = 1) => ({
  isFollow,
  community: { communityId: 31, isShow: 4 },
  content: { count: 99, data: rows },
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
  loadPosts.mockReturnValueOnce(createPage(firstPage))
  await circle.fetch()
  loadPosts.mockReturnValueOnce(createPage([createPost(71, 2), createPost(50, 1), createPost(49, 9)]))
  await circle.posts.fetchNext()
  expect(loadPosts).toHaveBeenLastCalledWith({ pageIndex: 30, pageSize: 30, contentId: 71 })

  const [hottest, newest] = ids()
  expect(hottest.slice(0, 3)).toEqual([98, 95, 92])
  expect(hottest.slice(-2)).toEqual([49, 50])
  expect(newest.slice(-3)).toEqual([71, 50, 49])

  new loginClientModel().set({ clientId: 5 })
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
  loadPosts.mockReturnValueOnce({ community: { communityId: 31, name: '面包' } })
  expect(await circle.fetch()).toBe(true)
  expect(circle.circle.get().get('title')).toBe('面包')
})

test('a response to an earlier request does not undo that the user has followed the circle', async () => {
  const [circle, circleOnOtherScreen] = [createCircleModel(), createCircleModel()]
  loadPosts.mockReturnValue(createPage(firstPage, 0))
  await Promise.all([circle.fetch(), circleOnOtherScreen.fetch()])

  let resolveResponse!: () => void
  loadPosts.mockReturnValueOnce(
    new Promise((resolve) => {
      resolveResponse = () => resolve(createPage(firstPage, 0))
    }),
  )
  const loading = circle.fetch()
  await circle.followCommunity()
  loadPosts.mockReturnValue(createPage(firstPage, 1))
  resolveResponse()
  await loading
  for (const one of [circle, circleOnOtherScreen]) expect(one.circle.get().get('isFollow')).toBeTruthy()
})
