import { AppState } from 'react-native'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { closeLoading } from '@/core/page/loading'
import { HOST } from '@/core/router/hosts'
import { userState } from '@/core/session/userState'
import { message } from '@/core/util/message'
import { analytics } from '@/platform/analytics'
import { qq } from '@/platform/qq'
import { wechat } from '@/platform/wechat'
import { weiboModule } from '@/platform/weibo'
import { LOST_RESPONSE, mockServer, Rejection } from '@/testing/mockServer'
import { shareSDK } from './shareSDK'

jest.mock('@/core/util/message')
jest.mock('@/core/page/loading')

const changeAppState = jest.mocked(AppState.addEventListener).mock.calls.at(-1)?.[1]
const track = jest.fn()
analytics.trackEventWithMap = track
let server: ReturnType<typeof mockServer>
const toWechat = jest.spyOn(wechat, 'share')
const toWeibo = jest.spyOn(weiboModule, 'share')

beforeEach(() => {
  jest.clearAllMocks()
  server = mockServer()
  userState.applyEvent('login', { clientId: 5 })
  toWechat.mockResolvedValue(true)
  toWeibo.mockResolvedValue(true)
})

test.each([
  ['/recipe/12', `${HOST}/recipe/12`],
  ['recipe/12', `${HOST}/recipe/12`],
  [undefined, `${HOST}/live/lesson/5`],
])('the link %s is shared as %s', (link, shared) => {
  jest.spyOn(rootNavigator, 'getAddress').mockReturnValue('pqo://app/live/lesson/5?inviteToken=a')
  shareSDK.setConfig({ link })
  expect(shareSDK.getConfig().link).toBe(shared)
})

test('adds the invite token to the link of an invitation, and to no other link', async () => {
  shareSDK.setConfig({ link: '/live/lesson/5' })
  await shareSDK.share('wechat', 'program', { link: '/live/lesson/7', inviteToken: 'a b' })
  await shareSDK.share('wechat', 'program', { link: '/live/lesson/7?inviteToken=a%20b' })
  await shareSDK.share('wechat', 'program')
  expect(toWechat.mock.calls.map(([{ link }]) => link)).toEqual([
    `${HOST}/live/lesson/7?inviteToken=a%20b`,
    `${HOST}/live/lesson/7`,
    `${HOST}/live/lesson/5`,
  ])
  expect(toWechat).not.toHaveBeenCalledWith(expect.objectContaining({ inviteToken: expect.anything() }))
})

const SMALL = 'imageView2/1/w/128/format/jpg'
test.each([
  ['wechat', 'program', {}, { type: 'webpage', scene: 'session', imgUrl: `a.jpg?${SMALL}` }],
  ['wechat', 'program', { path: 'p' }, { type: 'program', imgUrl: 'a.jpg?imageView2/1/w/375/format/jpg' }],
  ['wechat', 'image', {}, { type: 'image', imgUrl: 'a.jpg?imageView2/2/w/750/format/jpg' }],
  ['wechat_cycle', undefined, { imgUrl: 'a.jpg?7X5' }, { scene: 'timeline', imgUrl: `a.jpg?7X5&${SMALL}` }],
] as const)('shares to %s with type %s and config %j as %j', async (platform, type, config, payload) => {
  shareSDK.setConfig({ imgUrl: 'a.jpg', ...config })
  await shareSDK.share(platform, type)
  expect(toWechat).toHaveBeenCalledWith(expect.objectContaining({ title: 'Panquo-在家也能轻松烘焙', ...payload }))
})

test('cuts Weibo posts to 140 characters', async () => {
  const title = '戚'.repeat(10)
  for (const link of ['https://a.test', `https://a.test/${'b'.repeat(40)}`]) {
    shareSDK.setConfig({ title, desc: '风'.repeat(200), link })
    await shareSDK.share('sina')
  }
  const [short, long] = toWeibo.mock.calls.map(([{ desc }]) => desc)
  expect(short).toBe(`【${title}】${'风'.repeat(80)}... https://a.test`)
  expect(long).toHaveLength(140)
  expect(long).toMatch(/风 https:\/\/a\.test\/b{40}$/)
})

test('does not cut Weibo posts within an emoji', async () => {
  shareSDK.setConfig({ title: '戚'.repeat(10), desc: `${'风'.repeat(76)}👩‍🍳好吃`, link: 'https://a.test' })
  await shareSDK.share('sina')
  expect(toWeibo.mock.calls[0][0].desc).toContain('风👩... https')
})

test('counts shares of logged-in users only, and tells the screen whether sharing succeeded', async () => {
  const [success, fail] = [jest.fn(), jest.fn()]
  shareSDK.setConfig({ contentId: 7, success, fail })
  await shareSDK.share('wechat')
  expect(server.requests).toEqual([['/content/share', { contentId: 7 }]])
  userState.applyEvent('logout')
  toWechat.mockRejectedValue(new Error('用户取消'))
  await shareSDK.share('wechat')
  expect(server.requests).toHaveLength(1)
  expect([success.mock.calls, fail.mock.calls]).toEqual([[[]], [[]]])
})

describe('login', () => {
  const callback = jest.fn()
  const settle = () => new Promise(setImmediate)
  const user = { clientId: 5, name: '小麦', image: '' }

  beforeEach(() => {
    jest.spyOn(wechat, 'auth').mockResolvedValue('code')
    jest.spyOn(qq, 'auth').mockResolvedValue('token')
  })

  test.each([
    ['a response with the user', { client: user }, null, undefined],
    ['a response without the user, if the session has one', false, user, undefined],
    ['a response without the user, if nobody is logged in', false, { clientId: 0 }, '登录失败'],
    ['an error response', new Rejection('帐号已停用'), user, '帐号已停用'],
    ['a network error', LOST_RESPONSE, user, '当前网络存在异常'],
  ])('completes or fails after %s', async (_case, response, session, failure) => {
    Object.assign(server.responses, { '/login/wxapplogin': response, '/login/islogin': session })
    await shareSDK.wxLogin(callback)
    await settle()
    expect(server.requests[0]).toEqual(['/login/wxapplogin', { code: 'code' }])
    expect(callback.mock.calls).toEqual(failure ? [] : [[{ code: 0, msg: '', data: response }]])
    expect(track.mock.calls).toEqual(failure ? [] : [['login_success', { type: 'wx' }]])
    expect(jest.mocked(message).mock.calls).toEqual(failure ? [[failure]] : [])
  })

  test.each([
    ['用户取消', undefined],
    ['网络异常', 'QQ登录失败：网络异常'],
  ])('shows why QQ failed, unless the user has canceled: %s', async (reason, told) => {
    jest.spyOn(qq, 'auth').mockRejectedValue(new Error(reason))
    await shareSDK.qqLogin(callback)
    expect(server.requests).toEqual([])
    expect(closeLoading).toHaveBeenCalledTimes(1)
    expect(jest.mocked(message).mock.calls).toEqual(told ? [[told]] : [])
  })

  test('hides the loading indicator if the other app never responds', () => {
    jest.useFakeTimers()
    jest.spyOn(wechat, 'auth').mockReturnValue(new Promise(() => {}))
    shareSDK.wxLogin(callback)
    changeAppState?.('active')
    jest.advanceTimersByTime(999)
    expect(closeLoading).not.toHaveBeenCalled()
    jest.advanceTimersByTime(1)
    expect(closeLoading).toHaveBeenCalledTimes(1)
    jest.useRealTimers()
  })
})
