import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { clientDraftModel } from './clientDraftModel'

const rows = [{ contentId: 55, type: 2, coverTitle: '戚风' }]

test.each([
  ['just the drafts', rows],
  ['the drafts in an object', { count: 1, data: rows }],
])('lists the drafts if the server sends %s', async (_case, data) => {
  mockServer({ '/v2/client/getDraft': data })
  const model = createModel(clientDraftModel, { __update: jest.fn() })
  await model.fetch()
  expect(model.get().get('data').first()?.get('link')).toBe('/recipe/55/edit/?isEdit=true')
})
