import { isAgreed } from '@/core/dialog/confirm'
import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { toImmutable } from '@/core/util/immutable'
import { MallItemModel } from './MallItemModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

const LOST = { code: undefined, msg: '' }
const asked: string[] = []
const goods = {
  item: { point: 30, quantity: 5 },
  address: { receiver: '小麦', phone: '13800000000', address: '南京西路1号' },
}
/** What the service answers next, by path. */
let answers: Record<string, object[]> = {}
async function answer(path: string) {
  if (path !== '/point/getItem') asked.push(path.replace('/point/', ''))
  return (answers[path]?.shift() ?? { code: 0, data: goods }) as never
}
jest.spyOn(http, 'get').mockImplementation(answer)
jest.spyOn(http, 'post').mockImplementation(answer)

const orders = (...rows: [id: number, item: number][]) => ({
  code: 0,
  data: { data: rows.map(([pointShopOrderId, pointShopItemId]) => ({ pointShopOrderId, pointShopItemId })) },
})
/** Exchanges the item on a page of its own. */
const exchange = () =>
  startModel(MallItemModel, { __url: '/mall/item?contentId=5', __update: jest.fn() }).exchange(
    toImmutable(goods) as never,
  )

test('what was ordered without an answer is found behind ten later orders, and not ordered again', async () => {
  const later = Array.from({ length: 10 }, (_, place): [number, number] => [82 - place, 9])
  answers = {
    '/point/getOrders': [orders([70, 5]), LOST, LOST, orders([82, 9]), orders(...later), orders([71, 5], [70, 5])],
    '/point/exchange': [LOST],
  }
  expect(await exchange()).toBeUndefined()
  // Also when the page has been closed since.
  expect(await exchange()).toBeUndefined()
  expect(await exchange()).toBe(71)
  expect(asked.filter((path) => path === 'exchange')).toHaveLength(1)
})

test('an exchange that never arrived can be made again, as can one that has succeeded', async () => {
  const none = { code: 0, data: null }
  answers = {
    '/point/getOrders': [none, none, none, none, orders([71, 5])],
    '/point/exchange': [LOST, { code: 0, data: 71 }, { code: 0, data: 72 }],
  }
  jest.mocked(isAgreed).mockResolvedValue(true)
  expect(await exchange()).toBeUndefined()
  expect(await exchange()).toBe(71)
  expect(await exchange()).toBe(72)
  expect(isAgreed).toHaveBeenCalledTimes(1)
})
