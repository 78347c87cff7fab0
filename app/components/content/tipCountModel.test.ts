import { tipCountModel } from './tipCountModel'

async function load() {
  const model = new tipCountModel()
  model.__controller = { __update: jest.fn() }
  const answer = model.initialize()
  const first = model.isTipHidden
  await answer
  return { model, first }
}

test('shows the tip after its stored state is loaded, and never again once it was hidden', async () => {
  const { model, first } = await load()
  expect([first, model.isTipHidden]).toEqual([true, false])
  model.hideTip()
  expect(model.isTipHidden).toBe(true)
  const next = await load()
  expect([next.first, next.model.isTipHidden]).toEqual([true, true])
})
