import { createModel, Models } from './createClass'

test('all instances of a model share an object in its spec until one of them sets its own', () => {
  const Model = Models.createClass({ names: ['小麦'] })
  const screen = { __update: jest.fn() }
  const [one, other] = [createModel(Model, screen), createModel(Model, screen)]
  one.names.push('可可')
  expect(other.names).toEqual(['小麦', '可可'])
  one.names = []
  expect(other.names).toHaveLength(2)
})
