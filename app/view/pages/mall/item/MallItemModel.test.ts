import { askForConfirmation } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { toImmutable } from '@/core/util/immutable'
import { MallItemModel } from './MallItemModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

const lostResponse = { code: undefined, msg: '' }
const requestedPaths: string[] = []
const goods = {
  item: { point: 30, quantity: 5 },
  address: { receiver: '小麦', phone: '13800000000', address: '南京西路1号' },
}
/** The next responses of the mocked server, by path. */
let responses: Record<string, object[]> = {}
async function answer(path: string) {
  if (path !== '/point/getItem') requestedPaths.push(path.replace('/point/', ''))
  return (responses[path]?.shift() ?? { code: 0, data: goods }) as never
}
jest.spyOn(http, 'get').mockImplementation(answer)
jest.spyOn(http, 'post').mockImplementation(answer)

const createOrdersResponse = (...rows: [id: number, item: number][]) => ({
  code: 0,
  data: { data: rows.map(([pointShopOrderId, pointShopItemId]) => ({ pointShopOrderId, pointShopItemId })) },
})
/** Exchanges the item on a newly opened page. */
const exchange = () =>
  createModel(MallItemModel, { __url: '/mall/item?contentId=5', __update: jest.fn() }).exchange(
    toImmutable(goods) as never,
  )

test('finds an order whose response was lost, even behind ten later orders, and does not order again', async () => {
  const later = Array.from({ length: 10 }, (_, place): [number, number] => [82 - place, 9])
  responses = {
    '/point/getOrders': [
      createOrdersResponse([70, 5]),
      lostResponse,
      lostResponse,
      createOrdersResponse([82, 9]),
      createOrdersResponse(...later),
      createOrdersResponse([71, 5], [70, 5]),
    ],
    '/point/exchange': [lostResponse],
  }
  expect(await exchange()).toBeUndefined()
  // Each call uses a newly opened page: the lost request is remembered after its page has closed.
  expect(await exchange()).toBeUndefined()
  expect(await exchange()).toBe(71)
  expect(requestedPaths.filter((path) => path === 'exchange')).toHaveLength(1)
})

test('orders again if the first request never reached the server, and after a successful order', async () => {
  const none = { code: 0, data: null }
  responses = {
    '/point/getOrders': [none, none, none, none, createOrdersResponse([71, 5])],
    '/point/exchange': [lostResponse, { code: 0, data: 71 }, { code: 0, data: 72 }],
  }
  jest.mocked(askForConfirmation).mockResolvedValue(true)
  expect(await exchange()).toBeUndefined()
  expect(await exchange()).toBe(71)
  expect(await exchange()).toBe(72)
  expect(askForConfirmation).toHaveBeenCalledTimes(1)
})

test('finds an order whose response was lost if the server sends the orders as a plain list', async () => {
  responses = {
    '/point/getOrders': [
      { code: 0, data: [] },
      { code: 0, data: [{ pointShopOrderId: 73, pointShopItemId: 5 }] },
    ],
    '/point/exchange': [lostResponse],
  }
  expect(await exchange()).toBe(73)
})
