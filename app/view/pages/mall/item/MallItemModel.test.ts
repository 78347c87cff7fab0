import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { MallItemModel } from './MallItemModel'

jest.mock('@/core/util/message')

const LOST = { code: undefined, msg: '' }
const asked: string[] = []
/** What the service answers next, by path; an empty record of the item otherwise. */
let answers: Record<string, object[]> = {}
async function answer(path: string) {
  if (path !== '/point/getItem') asked.push(path.replace('/point/', ''))
  return (answers[path]?.shift() ?? { code: 0, data: {} }) as never
}
jest.spyOn(http, 'get').mockImplementation(answer)
jest.spyOn(http, 'post').mockImplementation(answer)

const orders = (...rows: [id: number, item: number][]) => ({
  code: 0,
  data: { data: rows.map(([pointShopOrderId, pointShopItemId]) => ({ pointShopOrderId, pointShopItemId })) },
})
const open = () => startModel(MallItemModel, { __url: '/mall/item?contentId=5', __update: jest.fn() })

test('what was ordered without an answer is found behind ten later orders, and not ordered again', async () => {
  const later = Array.from({ length: 10 }, (_, place): [number, number] => [82 - place, 9])
  answers = {
    '/point/getOrders': [orders([70, 5]), LOST, LOST, orders([82, 9]), orders(...later), orders([71, 5], [70, 5])],
    '/point/exchange': [LOST],
  }
  expect(await open().exchange()).toBeUndefined()
  // Also when the page has been closed since.
  expect(await open().exchange()).toBeUndefined()
  expect(await open().exchange()).toBe(71)
  expect(asked.filter((path) => path === 'exchange')).toHaveLength(1)
})

test('an exchange that never arrived can be made again, as can one that has succeeded', async () => {
  const none = { code: 0, data: null }
  answers = {
    '/point/getOrders': [none, none, none, none, orders([71, 5])],
    '/point/exchange': [LOST, { code: 0, data: 71 }, { code: 0, data: 72 }],
  }
  expect(await open().exchange()).toBeUndefined()
  expect(await open().exchange()).toBe(71)
  expect(await open().exchange()).toBe(72)
})
