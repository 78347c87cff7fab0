import AsyncStorage from '@react-native-async-storage/async-storage'
import { http } from '@/core/http/http'
import { _dataFilter, _recommendDataFilter, recommendRecipeModel } from './recommendRecipeModel'

jest.mock('@/core/dialog/message')

const get = jest.spyOn(http, 'get')
const post = jest.spyOn(http, 'post')
const answer = (data: unknown, code = 0) => ({ code, msg: '', data }) as never

const CAKES = { communityTagId: 1, tagName: '蛋糕圈', communityId: 91 }
const BREADS = { communityTagId: 2, tagName: '面包圈', communityId: 92 }
const rows = [
  { contentId: 5, type: 2, clientId: 12, isFollow: 1, likeNum: 10 },
  { contentId: 6, type: 2 },
]

async function load() {
  const model = new recommendRecipeModel()
  model.change = jest.fn()
  model.initialize()
  await model.restored
  return model
}
const titlesOf = (model: recommendRecipeModel) =>
  model
    .getTag()
    .map((tab) => tab.get('title'))
    .toJS()

beforeEach(() => {
  AsyncStorage.clear()
  get.mockReset()
})

test('the tabs of the last start are there at once, and keep their place and rows when the new ones come', async () => {
  const first = await load()
  expect(titlesOf(first)).toEqual(['精选', '新手'])
  get.mockResolvedValueOnce(answer([CAKES, BREADS]))
  await first.fetchTag()

  const model = await load()
  expect(titlesOf(model)).toEqual(['精选', '新手', '蛋糕圈', '面包圈'])
  get.mockResolvedValueOnce(answer({ content: rows }))
  await model.fetch(3)
  expect(get).toHaveBeenLastCalledWith('/feed/getHotByCommunity?operation=1&communityId=92', expect.anything())

  get.mockResolvedValueOnce(answer([{ ...BREADS, tagName: '面包' }, CAKES]))
  await model.fetchTag()
  expect(titlesOf(model)).toEqual(['精选', '新手', '面包', '蛋糕圈'])
  expect([model.selectedIndex, model.get().get('data').size]).toEqual([2, 2])

  get.mockResolvedValueOnce(answer([CAKES]))
  await model.fetchTag()
  expect(model.selectedIndex).toBe(0)
})

test('a tab whose load has failed can be tried again', async () => {
  const model = await load()
  get.mockResolvedValueOnce(answer(null, 1))
  await model.fetch(1)
  expect(model.get().get('hasFailed')).toBe(true)
  get.mockResolvedValueOnce(answer({ content: rows }))
  const retry = model.fetchMore()
  expect(model.get().get('hasFailed')).toBe(false)
  await retry
  expect(model.get().get('data').size).toBe(2)
})

test('likes and follows go to their row, and back when they are refused', async () => {
  const model = await load()
  get.mockResolvedValueOnce(answer({ content: rows }))
  await model.fetch(1)
  const row = () => model.get().get('data').first()
  post.mockResolvedValueOnce(answer({ likeNum: 12, visitClient: { likeNum: 1 } }))
  await model.like(0)
  expect(row()?.toJS()).toMatchObject({ likeNum: 12, visitClient: { likeNum: 1 } })
  post.mockResolvedValueOnce(answer(null, 1))
  await model.follow(0)
  expect(post).toHaveBeenLastCalledWith('/client/unfollow', { clientId: 12 })
  expect(row()?.get('isFollow')).toBe(1)
})

test('the rows of the selection lead to their pages', () => {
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

test('the rows of a circle come as a list or as a page', () => {
  for (const content of [rows, { count: 2, data: rows }]) {
    expect(_dataFilter({ content }).data.map(({ key }) => key)).toEqual(['5type2', '6type2'])
  }
})
