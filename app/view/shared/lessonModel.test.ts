import { askForConfirmation } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { http, type Success } from '@/core/http/http'
import { page } from '@/core/page/page'
import { userState } from '@/core/session/userState'
import { wechat } from '@/platform/wechat'
import type { EducationCourse } from './educationTypes'
import { lessonModel } from './lessonModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')
jest.spyOn(wechat, 'pay').mockResolvedValue('支付')
const post = jest.spyOn(http, 'post')

const success = <T>(data: T): Success<T> => ({ code: 0, msg: '', data })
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

const respond = async (path: string) => success((path.includes('getCourse') ? record : { prepayid: '1' }) as never)
const get = jest.spyOn(http, 'get').mockImplementation(respond)
const getOnTap = jest.spyOn(http, 'getOnTap').mockImplementation(respond)

function open(url: string) {
  const model = createModel(lessonModel, { __url: url, __update: jest.fn() })
  model.isOnTop = () => true
  return model
}

beforeEach(() => {
  jest.useFakeTimers()
  userState.applyEvent('login', { clientId: 5 })
  userState.applyEvent('logout')
  jest.clearAllMocks()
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
  expect(get.mock.calls).toEqual([['/education/getCourse', { educationCourseId: '501', fobidAutoApply: true }]])
})

test('still shows a course as owned if the session has expired, and opens the login page', async () => {
  const navigate = jest.spyOn(page, 'navigate').mockResolvedValue(undefined)
  const model = open('/lesson?contentId=503')
  for (const [clientId, isApply] of [
    [5, 1],
    [0, 0],
  ]) {
    userState.applyEvent('login', { clientId: 5 })
    get.mockImplementation(async (path) =>
      success((path === '/login/islogin' ? { clientId } : { ...record, courseClient: { isApply } }) as never),
    )
    expect(await model.fetch()).toBe(clientId === 5)
    expect(model.get().getIn(['courseClient', 'isApply'])).toBe(1)
  }
  expect(navigate).toHaveBeenCalledWith('login')
  get.mockImplementation(respond)
})

test('marks a paid course as owned on all screens, even before the server knows about the payment', async () => {
  const model = open('/lessonCart?contentId=501')
  const onOwned = jest.fn()
  await model.fetch()
  await Promise.all([model.buy('wechat', onOwned), model.buy('pqo')])
  const other = open('/lesson?contentId=501')
  await other.fetch()
  expect([model, other].map((screen) => screen.get().getIn(['courseClient', 'isApply']))).toEqual([1, 1])
  expect(getOnTap.mock.calls.map(([path]) => path)).toEqual(['/education/getCourse', '/course/wechatAppBuy'])
  expect([onOwned.mock.calls.length, post.mock.calls.length]).toEqual([1, 0])
})

test('asks for confirmation if the price changes right before the user taps', async () => {
  const model = open('/lessonCart?contentId=502')
  const at = (price: number) => success({ ...record, educationCourseId: 502, price } as never)
  get.mockResolvedValueOnce(at(9)).mockResolvedValueOnce(at(49))
  getOnTap.mockResolvedValueOnce(at(49))
  await model.fetch()
  jest.advanceTimersByTime(5000)
  await model.fetch()
  await model.buy('pqo')
  expect(askForConfirmation).toHaveBeenCalledWith(expect.stringContaining('从 9 变成了 49'), expect.anything())
  expect(post).not.toHaveBeenCalled()
})

test('bookmarks a course only after it is loaded', async () => {
  const model = open('/lesson?contentId=501')
  await model.collect()
  expect(post).not.toHaveBeenCalled()
  await model.fetch()
  post.mockResolvedValueOnce(success({ visitClient: { collectNum: 1 } }) as never)
  await model.collect()
  expect(post.mock.calls).toEqual([['/content/collect', { contentId: 8001 }]])
  expect(model.get().get('isCollect')).toBe(1)
})
