import { mockServer } from '@/testing/mockServer'
import { CollectionMenuModel } from './CollectionMenuModel'

test('contains a list only once if it has moved to the next page between two requests', async () => {
  const pages = [
    [1, 2],
    [2, 3],
  ]
  mockServer({ '/collection/getMenu': () => ({ data: pages.shift()?.map((contentId) => ({ contentId })), count: 4 }) })
  const model = new CollectionMenuModel({ change() {} }, '5')
  await model.fetch()
  await model.fetchMore()
  expect(model.list.data.map(({ contentId }) => contentId)).toEqual([1, 2, 3])
})

test('keeps all loaded lists when one is created, and converts `hasAdded` from 1 to true', async () => {
  let menus = Array.from({ length: 15 }, (_, place) => ({ contentId: place, hasAdded: Number(place === 12) }))
  mockServer({
    '/collection/getMenu': ({ pageIndex, pageSize }: { pageIndex: number; pageSize: number }) => ({
      data: menus.slice(pageIndex, pageIndex + pageSize),
      count: menus.length,
    }),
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
  mockServer({ '/collection/getMenu': data })
  const model = new CollectionMenuModel({ change() {} }, '5')
  expect(await model.fetch()).toBe(true)
  expect(model.list).toEqual({ data: [], hasMore: false })
})

test('has more lists to load if the server does not send their number', async () => {
  mockServer({ '/collection/getMenu': { data: [{ contentId: 1 }] } })
  const model = new CollectionMenuModel({ change() {} }, '5')
  await model.fetch()
  expect(model.list.hasMore).toBe(true)
})
