import { HOST } from '@/core/router/hosts'
import { analytics } from '@/platform/analytics'
import { analyse } from './analyse'
import { analyseModule } from './analyseModule'

const trackPage = jest.fn()
const trackEventWithMap = jest.fn()
Object.assign(analytics, { trackPage, trackEventWithMap })
beforeEach(() => jest.clearAllMocks())

test('reports pages of the app by path, and those of other websites by URL', () => {
  analyse.trackPageView(`${HOST}/recipe/5?from=1`)
  expect(trackPage.mock.calls).toEqual([['recipe/5']])
  expect(trackEventWithMap.mock.calls).toEqual([['enter_page', { page: `${HOST}/recipe/5?from=1` }]])
  analyse.trackPageView('https://example.org/x')
  expect(trackPage).toHaveBeenLastCalledWith('https://example.org/x')
  expect(trackEventWithMap).toHaveBeenCalledTimes(1)
})

test('reports the second page of the first launch with an extra event', () => {
  analyse.setIsFirst(true)
  for (const address of ['index', 'learn']) analyse.trackPageView(address)
  expect(trackEventWithMap.mock.calls.filter(([event]) => event === 'enter_page_first')).toEqual([
    ['enter_page_first', { page: 'index' }],
  ])
})

test('removes secrets from reported URLs, and cuts page names to 50 characters', () => {
  analyse.trackPageView(`register?phone=13800000000&type=binding`)
  expect(trackEventWithMap).toHaveBeenCalledWith('enter_page', { page: 'register?type=binding' })
  analyseModule.trackEventWithMap('share', { link: `${HOST}/live/lesson/5?inviteToken=secret` })
  expect(trackEventWithMap).toHaveBeenLastCalledWith('share', { link: `${HOST}/live/lesson/5` })
  analyse.trackPageView(`search/${'a'.repeat(60)}`)
  expect(trackPage).toHaveBeenLastCalledWith(`search/${'a'.repeat(43)}`)
})
