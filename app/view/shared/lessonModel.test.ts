import { askForConfirmation } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { userState } from '@/core/session/userState'
import { wechat } from '@/platform/wechat'
import { mockServer } from '@/testing/mockServer'
import type { EducationCourse } from './educationTypes'
import { lessonModel } from './lessonModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')
jest.spyOn(wechat, 'pay').mockResolvedValue('支付')

const record = {
  educationCourseId: 501,
  contentId: 8001,
  price: 49,
  images: ['a.png'],
  clientName: 'baker_07',
  clientImage: 'me.png',
  teacherName: '阿泽',
  teacherImage: '',
  courseClient: { isApply: 0 },
} as Partial<EducationCourse>

let server: ReturnType<typeof mockServer>

function open(url: string) {
  const model = createModel(lessonModel, { __url: url, __update: jest.fn() })
  model.isOnTop = () => true
  return model
}

beforeEach(() => {
  jest.useFakeTimers()
  userState.applyEvent('login', { clientId: 5 })
  userState.applyEvent('logout')
  server = mockServer({ '/education/getCourse': record, '/course/wechatAppBuy': { prepayid: '1' } })
})

test('shows the course that an earlier screen has loaded, but not after a logout', async () => {
  await open('/lesson?contentId=501').fetch()
  const course = open('/lessonCart?contentId=7&seriesContentId=501').get()
  expect(course.toJS()).toMatchObject({
    images: [{ key: 'a.png', image: 'a.png' }],
    clientName: '阿泽',
    clientImage: 'me.png',
  })
  userState.applyEvent('login', { clientId: 5 })
  userState.applyEvent('logout')
  expect(open('/lesson?contentId=501').get().isEmpty()).toBe(true)
  expect(server.requests).toEqual([['/education/getCourse', { educationCourseId: '501', fobidAutoApply: true }]])
})

test('still shows a course as owned if the session has expired, and opens the login page', async () => {
  const navigate = jest.spyOn(page, 'navigate').mockResolvedValue(undefined)
  const model = open('/lesson?contentId=503')
  for (const [clientId, isApply] of [
    [5, 1],
    [0, 0],
  ]) {
    userState.applyEvent('login', { clientId: 5 })
    server.responses['/login/islogin'] = { clientId }
    server.responses['/education/getCourse'] = { ...record, courseClient: { isApply } }
    expect(await model.fetch()).toBe(clientId === 5)
    expect(model.get().getIn(['courseClient', 'isApply'])).toBe(1)
  }
  expect(navigate).toHaveBeenCalledWith('login')
})

test('marks a paid course as owned on all screens, even before the server knows about the payment', async () => {
  const model = open('/lessonCart?contentId=501')
  const onOwned = jest.fn()
  await model.fetch()
  await Promise.all([model.buy('wechat', onOwned), model.buy('pqo')])
  const other = open('/lesson?contentId=501')
  await other.fetch()
  expect([model, other].map((screen) => screen.get().getIn(['courseClient', 'isApply']))).toEqual([1, 1])
  expect(server.getRequestedPaths()).toEqual([
    '/education/getCourse',
    '/education/getCourse',
    '/course/wechatAppBuy',
    '/education/getCourse',
  ])
  expect(onOwned).toHaveBeenCalledTimes(1)
})

test('asks for confirmation if the price changes right before the user taps', async () => {
  const model = open('/lessonCart?contentId=502')
  server.responses['/education/getCourse'] = { ...record, educationCourseId: 502, price: 9 }
  await model.fetch()
  server.responses['/education/getCourse'] = { ...record, educationCourseId: 502, price: 49 }
  jest.advanceTimersByTime(5000)
  await model.fetch()
  await model.buy('pqo')
  expect(askForConfirmation).toHaveBeenCalledWith(expect.stringContaining('从 9 变成了 49'), expect.anything())
  expect(server.getRequestedPaths()).not.toContain('/course/coinBuy')
})

test('bookmarks a course only after it is loaded', async () => {
  const model = open('/lesson?contentId=501')
  await model.collect()
  expect(server.requests).toEqual([])
  await model.fetch()
  server.responses['/content/collect'] = { visitClient: { collectNum: 1 } }
  await model.collect()
  expect(server.requests.slice(1)).toEqual([['/content/collect', { contentId: 8001 }]])
  expect(model.get().get('isCollect')).toBe(1)
})
