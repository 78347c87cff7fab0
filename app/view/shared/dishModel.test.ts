import { confirm } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { mockServer } from '@/testing/mockServer'
import { dishModel } from './dishModel'

jest.mock('@/core/dialog/confirm')

const dish = { contentId: 3, type: 4, clientId: 5, image: ['a.png'] }

const open = () => createModel(dishModel, { __url: '/dish/3', __update: jest.fn() })
const isShownAtOnce = () => open().getDishData().get('contentId') === 3

test('shows a dish from memory when it is reopened, unless it was deleted or the user has changed', async () => {
  mockServer({ '/dish/get': { dish } })
  const session = new loginClientModel()
  session.set({ clientId: 5 })
  const model = open()
  await model.fetch()
  expect(isShownAtOnce()).toBe(true)
  session.set({ clientId: 6 })
  expect(isShownAtOnce()).toBe(false)

  await model.fetch()
  model.deleteDish()
  await jest.mocked(confirm).mock.calls[0][1]()
  const reopened = open()
  reopened.fetch()
  expect(reopened.getDishData().isEmpty()).toBe(true)
})
