import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { groupbuyModel } from './groupbuy/groupbuyModel'
import { MallOrderHistoryModel } from './order/MallOrderHistoryModel'

const rows = [{ pointShopOrderId: 7, clientId: 7 }]

test.each([
  ['just the rows', rows],
  ['the rows in an object', { data: rows, count: 1 }],
])('lists orders and the members of a group buy if the server sends %s', async (_case, data) => {
  mockServer({ '/point/getOrders': data, '/groupbuy/getAllClient': data })
  const orders = createModel(MallOrderHistoryModel, { __url: '/mall/order/history', __update: jest.fn() })
  const group = createModel(groupbuyModel, { __url: '/groupbuy/5', __update: jest.fn() })
  await Promise.all([orders.fetch(), group.fetchAllClient()])
  expect([orders.get().get('data').size, group.getAllClientData().get('data').size]).toEqual([1, 1])
})
