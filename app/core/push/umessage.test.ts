import { page } from '@/core/page/page'
import { analytics } from '@/platform/analytics'
import { pushSdk } from '@/platform/push'
import { mockServer } from '@/testing/mockServer'
import { ratePrompt } from './ratePrompt'
import { umessage } from './umessage'

const go = jest.spyOn(page, 'go').mockResolvedValue(true)
const open = jest.spyOn(page, 'openFromOutside').mockResolvedValue(true)
const showView = jest.spyOn(ratePrompt, 'showView').mockResolvedValue()
const track = jest.fn()
analytics.trackEventWithMap = track

beforeEach(() => jest.clearAllMocks())

test.each([
  ['its link', { url: ' recipe/1' }, ' recipe/1'],
  ['the points mall', { after_open: 'go_exchange', url: 'recipe/1' }, 'mall'],
  ['nothing for a blank link', { url: '  ' }, undefined],
  ['the rating prompt', { after_open: 'go_rate', url: 'recipe/1' }, undefined],
])('a tapped notification is reported to the server and opens %s', (_name, extra, opened) => {
  const { requests } = mockServer()
  umessage.handleUserInfo({ type: 'tap', extra: { thirdparty_id: '7', ...extra } })
  expect(requests).toEqual([['/appmsg/setState', { appmsgId: '7' }]])
  expect(open.mock.calls).toEqual(opened ? [[opened]] : [])
  expect(showView).toHaveBeenCalledTimes('after_open' in extra && extra.after_open === 'go_rate' ? 1 : 0)
})

test.each([
  ['lesson?contentId=12', '12'],
  ['lesson', 'null'],
])('a notification that launches the app opens %s and reports the course to analytics', (url, contentId) => {
  umessage.handleUserInfo({ type: 'launch', url })
  expect(go).toHaveBeenCalledWith(url)
  expect(track.mock.calls).toEqual([
    ['enter_start', { page: url }],
    ['lesson_from_launch', { contentId }],
  ])
})

test('opens a notification once if it is delivered twice in a row, also as a JSON string', () => {
  const launch = { type: 'launch', thirdparty_id: 'a', url: 'recipe/1' }
  umessage.handleUserInfo(JSON.stringify(launch))
  umessage.handleUserInfo(launch)
  expect(go).toHaveBeenCalledTimes(1)
  umessage.handleUserInfo({ thirdparty_id: 'b' })
  umessage.handleUserInfo(launch)
  expect(go).toHaveBeenCalledTimes(2)
})

test.each(['{"type":', 'null', '{}', '{"type":"launch"}'])('ignores the payload %s', (text) => {
  const log = jest.spyOn(console, 'warn').mockImplementation()
  umessage.handleUserInfo(text)
  expect(go).not.toHaveBeenCalled()
  log.mockRestore()
})

test('calls back after a logout even if there is no push token', async () => {
  const log = jest.spyOn(console, 'warn').mockImplementation()
  jest.spyOn(pushSdk, 'getDeviceToken').mockRejectedValueOnce(new Error('no network'))
  const callback = jest.fn()
  await umessage.unregisterClientToken(callback)
  expect(callback).toHaveBeenCalledTimes(1)
  log.mockRestore()
})
