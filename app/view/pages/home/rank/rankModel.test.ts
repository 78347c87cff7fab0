import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { rankModel } from './rankModel'

const server = mockServer({ '/client/getRankingList': [] })
const getLastParams = () => server.requests.at(-1)?.[1]
const createRankModel = (address: string) => createModel(rankModel, { __url: address, __update: jest.fn() })

test.each([
  ['/rank', 1],
  ['/rank?type=point', 3],
  ['/rank?type=dish', 5],
  ['/rank?type=sign', 6],
  ['/rank?type=else', 1],
])('the URL %s opens the leaderboard with id %i', async (address, type) => {
  await createRankModel(address).fetch()
  expect(getLastParams()).toEqual({ type })
})

test('keeps the choice between this month and all time when the user selects another leaderboard', async () => {
  const model = createRankModel('/rank')
  await model.selectPeriod(1)
  const questions = [getLastParams()]
  for (const board of [1, 2, 0]) {
    await model.selectBoard(board)
    questions.push(getLastParams())
  }
  expect(questions).toEqual([2, 4, 5, 2].map((type) => ({ type })))
})

test('a ranking without entries has loaded even if the server sends null', async () => {
  server.responses['/client/getRankingList'] = null
  const model = createRankModel('/rank')
  expect(await model.fetch()).toBe(true)
  expect(model.getRanking().get().toJS()).toEqual({ entries: [] })
})
