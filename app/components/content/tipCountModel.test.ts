import { tipCountModel } from './tipCountModel'

async function load() {
  const model = new tipCountModel()
  model.__controller = { __update: jest.fn() }
  const answer = model.initialize()
  const first = model.isTipHidden
  await answer
  return { model, first }
}

test('the tip shows once it is known that nobody has followed it, and never again after that', async () => {
  const { model, first } = await load()
  expect([first, model.isTipHidden]).toEqual([true, false])
  model.hideTip()
  expect(model.isTipHidden).toBe(true)
  const next = await load()
  expect([next.first, next.model.isTipHidden]).toEqual([true, true])
})
