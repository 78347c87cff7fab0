import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { rankModel } from './rankModel'

const get = jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data: [] })
const lastQuestion = () => get.mock.lastCall?.[1]
const open = (address: string) => startModel(rankModel, { __url: address, __update: jest.fn() })

test.each([
  ['/rank', 1],
  ['/rank?type=point', 3],
  ['/rank?type=dish', 5],
  ['/rank?type=sign', 6],
  ['/rank?type=else', 1],
])('%s opens leaderboard %i', async (address, type) => {
  await open(address).fetch()
  expect(lastQuestion()).toEqual({ type })
})

test('the choice between month and all time stays while one looks at other boards', async () => {
  const model = open('/rank')
  await model.selectPeriod(1)
  const questions = [lastQuestion()]
  for (const board of [1, 2, 0]) {
    await model.selectBoard(board)
    questions.push(lastQuestion())
  }
  expect(questions).toEqual([2, 4, 5, 2].map((type) => ({ type })))
})
