import { render, screen } from '@testing-library/react-native'
import { addModels, type ViewClass } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { LevelController } from './LevelController'

test("shows the user's level although the response lacks their id", async () => {
  const data = { name: '小麦', nowLevel: 3, nextLevelPoint: 500, point: 320 }
  mockServer({ '/v2/client/get': data })
  const controller = Object.assign(new LevelController(), { __url: '/level', __update: jest.fn() })
  addModels(controller)
  controller.initialize()
  await controller.model.fetch()
  const LevelPage = controller.__viewClass as ViewClass
  render(<LevelPage {...controller.render()} />)
  expect(screen.getByText('还需180Mulbo')).toBeVisible()
})
