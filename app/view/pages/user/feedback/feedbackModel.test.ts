import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { feedbackModel } from './feedbackModel'

const rows = [{ feedbackId: 7, type: 1, createTime: '2050-03-05 20:00:00', clientImage: '', description: '打不开' }]

test.each([
  ['just the messages', rows],
  ['the messages in an object', { data: rows }],
])('lists the messages if the server sends %s', async (_case, data) => {
  mockServer({ '/v2/feedback/getSelf': data })
  const model = createModel(feedbackModel, { __update: jest.fn() })
  expect(await model.fetch()).toBe(true)
  expect(model.getCurrentData().get('data').size).toBe(1)
})
