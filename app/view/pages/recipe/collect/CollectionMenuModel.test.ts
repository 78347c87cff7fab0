import { http } from '@/core/http/http'
import { CollectionMenuModel } from './CollectionMenuModel'

test('contains a list only once if it has moved to the next page between two requests', async () => {
  const pages = [
    [1, 2],
    [2, 3],
  ]
  jest.spyOn(http, 'get').mockImplementation(async () => {
    const data = pages.shift()?.map((contentId) => ({ contentId }))
    return { code: 0, msg: '', data: { data, count: 4 } } as never
  })
  const model = new CollectionMenuModel({ change() {} }, '5')
  await model.fetch()
  await model.fetchMore()
  expect(model.list.data.map(({ contentId }) => contentId)).toEqual([1, 2, 3])
})

test('keeps all loaded lists when one is created, and converts `hasAdded` from 1 to true', async () => {
  let menus = Array.from({ length: 15 }, (_, place) => ({ contentId: place, hasAdded: Number(place === 12) }))
  jest.spyOn(http, 'get').mockImplementation(async (_path, params) => {
    const { pageIndex, pageSize } = params as { pageIndex: number; pageSize: number }
    return {
      code: 0,
      msg: '',
      data: { data: menus.slice(pageIndex, pageIndex + pageSize), count: menus.length },
    } as never
  })
  const model = new CollectionMenuModel({ change() {} }, '5')
  await model.fetch()
  await model.fetchMore()
  menus = [{ contentId: 99, hasAdded: 0 }, ...menus]
  await model.fetch()
  expect(model.list.data).toHaveLength(16)
  expect(model.list.data.filter(({ hasAdded }) => hasAdded === true)).toMatchObject([{ contentId: 12 }])
})

test.each([null, {}])('loads successfully if the server sends %j because the user has no lists', async (data) => {
  jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data })
  const model = new CollectionMenuModel({ change() {} }, '5')
  expect(await model.fetch()).toBe(true)
  expect(model.list).toEqual({ data: [], hasMore: false })
})

test('has more lists to load if the server does not send their number', async () => {
  jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data: { data: [{ contentId: 1 }] } })
  const model = new CollectionMenuModel({ change() {} }, '5')
  await model.fetch()
  expect(model.list.hasMore).toBe(true)
})
