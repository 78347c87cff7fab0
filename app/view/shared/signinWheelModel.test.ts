import { askForConfirmation } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { userState } from '@/core/session/userState'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { LOST_RESPONSE, mockServer, Rejection } from '@/testing/mockServer'
import type { SignData } from './signinTypes'
import { getFreeDrawCount, signinWheelModel } from './signinWheelModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

const open = () => createModel(signinWheelModel, { __url: '/signinWheel', __update: jest.fn() })
const model = open()
model.isOnTop = () => true

let server: ReturnType<typeof mockServer>

/** Makes a draw, and waits until the next one can start. */
async function draw(read = model.getSignData()) {
  const result = await model.buyChanceAndDrawTask(read)
  await new Promise(setImmediate)
  return result
}

const bought = { leftBuyChance: 1, chance: 4, haveUsed: 3 }
const rejection = new Rejection('Mulbo不足')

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
  server = mockServer({ '/sign/getClientSign': data, '/sign/buyChance': purchase, '/sign/drawTask': {} })
  await model.fetchClientSignData()
  server.requests.length = 0
  const result = await draw()
  expect(server.getRequestedPaths()).toEqual(requests)
  expect(result?.leftUseChance).toBe(requests.includes('/sign/drawTask') ? 0 : undefined)
})

test('does not pay again if the response to a payment was lost', async () => {
  server = mockServer({
    '/sign/getClientSign': { chance: 3, haveUsed: 3, leftBuyChance: 2 },
    '/sign/buyChance'() {
      server.responses['/sign/getClientSign'] = LOST_RESPONSE
      return LOST_RESPONSE
    },
    '/sign/drawTask': {},
  })
  await model.fetchClientSignData()
  const askedBefore = model.fetchClientSignData()
  server.requests.length = 0
  await draw()
  await askedBefore
  await draw()
  server.responses['/sign/getClientSign'] = { chance: 4, haveUsed: 3, leftBuyChance: 1 }
  await draw()
  expect(server.getRequestedPaths().filter((path) => path !== '/sign/getClientSign')).toEqual([
    '/sign/buyChance',
    '/sign/drawTask',
  ])
})

test('draws for the price that the user saw, or for free if a free draw has become available', async () => {
  const day = { haveUsed: 3, leftBuyChance: 2 }
  const [free, paid] = [4, 3].map((chance) =>
    toImmutable<SignData>({ ...day, chance, buySignPoint: 20, todaySign: true }),
  )
  const serve = (data: object) => {
    server = mockServer({ '/sign/getClientSign': data, '/sign/buyChance': bought, '/sign/drawTask': {} })
  }
  serve({ ...day, chance: 3 })
  expect(await draw(free)).toBeUndefined()
  serve({ ...day, chance: 3, buySignPoint: 50 })
  jest.mocked(askForConfirmation).mockResolvedValueOnce(false)
  expect(await draw(paid)).toBeUndefined()
  expect(askForConfirmation).toHaveBeenCalledWith(expect.stringContaining('从 20 变成了 50'), expect.anything())
  expect(server.getRequestedPaths()).toEqual(['/sign/getClientSign'])

  serve({ ...day, chance: 4 })
  expect(await draw(paid)).toBeDefined()
  expect(server.getRequestedPaths()).toEqual(['/sign/getClientSign', '/sign/drawTask'])
})

test('does not count a draw that the server rejects', async () => {
  mockServer({ '/sign/getClientSign': { chance: 1, haveUsed: 0 }, '/sign/drawTask': rejection })
  await model.fetchClientSignData()
  expect(await model.drawTask()).toBeUndefined()
  expect(getFreeDrawCount(model.getSignData())).toBe(1)
  expect(message).toHaveBeenCalledWith('Mulbo不足')
})

test("yesterday's winners disappear if the server sends no list because nobody has won today", async () => {
  const { responses } = mockServer({ '/sign/getTodayTopTaskClient': [{ pointSignActivityTaskClientId: 1 }] })
  await model.fetchTodayTopTask()
  expect(model.getTodayTopTasks()?.size).toBe(1)
  responses['/sign/getTodayTopTaskClient'] = null
  await model.fetchTodayTopTask()
  expect(model.getTodayTopTasks()?.size).toBe(0)
})

test('does not show the check-in data to the next user', async () => {
  mockServer({ '/sign/getClientSign': { todaySign: true } })
  await model.fetchClientSignData()
  expect(open().getSignData().get('todaySign')).toBe(true)
  userState.applyEvent('login', { clientId: 5 })
  userState.applyEvent('logout')
  expect(open().getSignData().isEmpty()).toBe(true)
})
