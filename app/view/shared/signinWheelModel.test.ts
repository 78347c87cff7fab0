import { isAgreed } from '@/core/dialog/confirm'
import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { userState } from '@/core/session/userState'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import type { SignData } from './signinTypes'
import { freeDraws, signinWheelModel } from './signinWheelModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

const open = () => startModel(signinWheelModel, { __url: '/signinWheel', __update: jest.fn() })
const model = open()
model.isOnTop = () => true

const asked: string[] = []
let answers: Record<string, object> = {}
async function answer(path: string) {
  asked.push(path)
  return { code: 0, msg: '', data: {}, ...answers[path] } as never
}
jest.spyOn(http, 'get').mockImplementation(answer)
jest.spyOn(http, 'post').mockImplementation(answer)

/** The next draw can begin a moment after the answer. */
async function draw(read = model.getSignData()) {
  const result = await model.buyChanceAndDrawTask(read)
  await new Promise(setImmediate)
  return result
}

const bought = { data: { leftBuyChance: 1, chance: 4, haveUsed: 3 } }
const lost = { code: undefined, data: undefined }
const refused = { code: 1, msg: 'Mulbo不足' }

test.each([
  [
    'a free draw costs nothing',
    { chance: 3, haveUsed: 2, leftBuyChance: 2 },
    bought,
    ['/sign/getClientSign', '/sign/drawTask'],
  ],
  [
    'then a draw is bought',
    { chance: 3, haveUsed: 3, leftBuyChance: 2 },
    bought,
    ['/sign/getClientSign', '/sign/buyChance', '/sign/drawTask'],
  ],
  [
    'who could not pay does not draw',
    { chance: 3, haveUsed: 3, leftBuyChance: 2 },
    refused,
    ['/sign/getClientSign', '/sign/buyChance'],
  ],
  ['until none can be bought', { chance: 3, haveUsed: 3, leftBuyChance: 0 }, bought, ['/sign/getClientSign']],
])('%s', async (_name, data, purchase, requests) => {
  answers = { '/sign/getClientSign': { data }, '/sign/buyChance': purchase }
  await model.fetchClientSignData()
  asked.length = 0
  const result = await draw()
  expect(asked).toEqual(requests)
  expect(result?.leftUseChance).toBe(requests.includes('/sign/drawTask') ? 0 : undefined)
})

test('what was paid without an answer is not paid again', async () => {
  answers = {
    '/sign/getClientSign': { data: { chance: 3, haveUsed: 3, leftBuyChance: 2 } },
    get '/sign/buyChance'() {
      answers = { '/sign/getClientSign': lost }
      return lost
    },
  }
  await model.fetchClientSignData()
  const askedBefore = model.fetchClientSignData()
  asked.length = 0
  await draw()
  await askedBefore
  await draw()
  answers = { '/sign/getClientSign': { data: { chance: 4, haveUsed: 3, leftBuyChance: 1 } } }
  await draw()
  expect(asked.filter((path) => path !== '/sign/getClientSign')).toEqual(['/sign/buyChance', '/sign/drawTask'])
})

test('a draw costs what the dialog has said, or nothing where a free one has come meanwhile', async () => {
  const day = { haveUsed: 3, leftBuyChance: 2 }
  const [free, paid] = [4, 3].map((chance) =>
    toImmutable<SignData>({ ...day, chance, buySignPoint: 20, todaySign: true }),
  )
  const answerWith = (data: object) => {
    answers = { '/sign/getClientSign': { data }, '/sign/buyChance': bought }
    asked.length = 0
  }
  answerWith({ ...day, chance: 3 })
  expect(await draw(free)).toBeUndefined()
  answerWith({ ...day, chance: 3, buySignPoint: 50 })
  jest.mocked(isAgreed).mockResolvedValueOnce(false)
  expect(await draw(paid)).toBeUndefined()
  expect(isAgreed).toHaveBeenCalledWith(expect.stringContaining('从 20 变成了 50'), expect.anything())
  expect(asked).toEqual(['/sign/getClientSign'])

  answerWith({ ...day, chance: 4 })
  expect(await draw(paid)).toBeDefined()
  expect(asked).toEqual(['/sign/getClientSign', '/sign/drawTask'])
})

test('a refused draw has used up nothing', async () => {
  answers = { '/sign/getClientSign': { data: { chance: 1, haveUsed: 0 } }, '/sign/drawTask': refused }
  await model.fetchClientSignData()
  expect(await model.drawTask()).toBeUndefined()
  expect(freeDraws(model.getSignData())).toBe(1)
  expect(message).toHaveBeenCalledWith('Mulbo不足')
})

test('the next user starts without a sign-in', async () => {
  answers = { '/sign/getClientSign': { data: { todaySign: true } } }
  await model.fetchClientSignData()
  expect(open().getSignData().get('todaySign')).toBe(true)
  userState.tell('login', { clientId: 5 })
  userState.tell('logout')
  expect(open().getSignData().isEmpty()).toBe(true)
})
