import { askForConfirmation } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { userState } from '@/core/session/userState'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import type { SignData } from './signinTypes'
import { getFreeDrawCount, signinWheelModel } from './signinWheelModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

const open = () => createModel(signinWheelModel, { __url: '/signinWheel', __update: jest.fn() })
const model = open()
model.isOnTop = () => true

const requestedPaths: string[] = []
let responses: Record<string, object> = {}
async function respond(path: string) {
  requestedPaths.push(path)
  return { code: 0, msg: '', data: {}, ...responses[path] } as never
}
jest.spyOn(http, 'get').mockImplementation(respond)
jest.spyOn(http, 'post').mockImplementation(respond)

/** Makes a draw, and waits until the next one can start. */
async function draw(read = model.getSignData()) {
  const result = await model.buyChanceAndDrawTask(read)
  await new Promise(setImmediate)
  return result
}

const bought = { data: { leftBuyChance: 1, chance: 4, haveUsed: 3 } }
const lostResponse = { code: undefined, data: undefined }
const rejection = { code: 1, msg: 'Mulbo不足', data: undefined }

test.each([
  [
    'uses a free draw first',
    { chance: 3, haveUsed: 2, leftBuyChance: 2 },
    bought,
    ['/sign/getClientSign', '/sign/drawTask'],
  ],
  [
    'buys a draw if there is no free one',
    { chance: 3, haveUsed: 3, leftBuyChance: 2 },
    bought,
    ['/sign/getClientSign', '/sign/buyChance', '/sign/drawTask'],
  ],
  [
    'does not draw if the payment is rejected',
    { chance: 3, haveUsed: 3, leftBuyChance: 2 },
    rejection,
    ['/sign/getClientSign', '/sign/buyChance'],
  ],
  [
    'does not draw if no more draws can be bought today',
    { chance: 3, haveUsed: 3, leftBuyChance: 0 },
    bought,
    ['/sign/getClientSign'],
  ],
])('%s', async (_name, data, purchase, requests) => {
  responses = { '/sign/getClientSign': { data }, '/sign/buyChance': purchase }
  await model.fetchClientSignData()
  requestedPaths.length = 0
  const result = await draw()
  expect(requestedPaths).toEqual(requests)
  expect(result?.leftUseChance).toBe(requests.includes('/sign/drawTask') ? 0 : undefined)
})

test('does not pay again if the response to a payment was lost', async () => {
  responses = {
    '/sign/getClientSign': { data: { chance: 3, haveUsed: 3, leftBuyChance: 2 } },
    get '/sign/buyChance'() {
      responses = { '/sign/getClientSign': lostResponse }
      return lostResponse
    },
  }
  await model.fetchClientSignData()
  const askedBefore = model.fetchClientSignData()
  requestedPaths.length = 0
  await draw()
  await askedBefore
  await draw()
  responses = { '/sign/getClientSign': { data: { chance: 4, haveUsed: 3, leftBuyChance: 1 } } }
  await draw()
  expect(requestedPaths.filter((path) => path !== '/sign/getClientSign')).toEqual(['/sign/buyChance', '/sign/drawTask'])
})

test('draws for the price that the user saw, or for free if a free draw has become available', async () => {
  const day = { haveUsed: 3, leftBuyChance: 2 }
  const [free, paid] = [4, 3].map((chance) =>
    toImmutable<SignData>({ ...day, chance, buySignPoint: 20, todaySign: true }),
  )
  const answerWith = (data: object) => {
    responses = { '/sign/getClientSign': { data }, '/sign/buyChance': bought }
    requestedPaths.length = 0
  }
  answerWith({ ...day, chance: 3 })
  expect(await draw(free)).toBeUndefined()
  answerWith({ ...day, chance: 3, buySignPoint: 50 })
  jest.mocked(askForConfirmation).mockResolvedValueOnce(false)
  expect(await draw(paid)).toBeUndefined()
  expect(askForConfirmation).toHaveBeenCalledWith(expect.stringContaining('从 20 变成了 50'), expect.anything())
  expect(requestedPaths).toEqual(['/sign/getClientSign'])

  answerWith({ ...day, chance: 4 })
  expect(await draw(paid)).toBeDefined()
  expect(requestedPaths).toEqual(['/sign/getClientSign', '/sign/drawTask'])
})

test('does not count a draw that the server rejects', async () => {
  responses = { '/sign/getClientSign': { data: { chance: 1, haveUsed: 0 } }, '/sign/drawTask': rejection }
  await model.fetchClientSignData()
  expect(await model.drawTask()).toBeUndefined()
  expect(getFreeDrawCount(model.getSignData())).toBe(1)
  expect(message).toHaveBeenCalledWith('Mulbo不足')
})

test("yesterday's winners disappear if the server sends no list because nobody has won today", async () => {
  responses = { '/sign/getTodayTopTaskClient': { data: [{ pointSignActivityTaskClientId: 1 }] } }
  await model.fetchTodayTopTask()
  expect(model.getTodayTopTasks()?.size).toBe(1)
  responses = { '/sign/getTodayTopTaskClient': { data: null } }
  await model.fetchTodayTopTask()
  expect(model.getTodayTopTasks()?.size).toBe(0)
})

test('does not show the check-in data to the next user', async () => {
  responses = { '/sign/getClientSign': { data: { todaySign: true } } }
  await model.fetchClientSignData()
  expect(open().getSignData().get('todaySign')).toBe(true)
  userState.applyEvent('login', { clientId: 5 })
  userState.applyEvent('logout')
  expect(open().getSignData().isEmpty()).toBe(true)
})
