import { HOST } from '@/core/router/hosts'
import { analytics } from '@/platform/analytics'
import { analyse } from './analyse'
import { analyseModule } from './analyseModule'

const trackPage = jest.fn()
const trackEventWithMap = jest.fn()
Object.assign(analytics, { trackPage, trackEventWithMap })
beforeEach(() => jest.clearAllMocks())

test('a page of ours is counted by its path, an outside one by its address', () => {
  analyse.trackPageView(`${HOST}/recipe/5?from=1`)
  expect(trackPage.mock.calls).toEqual([['recipe/5']])
  expect(trackEventWithMap.mock.calls).toEqual([['enter_page', { page: `${HOST}/recipe/5?from=1` }]])
  analyse.trackPageView('https://example.org/x')
  expect(trackPage).toHaveBeenLastCalledWith('https://example.org/x')
  expect(trackEventWithMap).toHaveBeenCalledTimes(1)
})

test('the second page of the first launch is reported as such', () => {
  analyse.setIsFirst(true)
  for (const address of ['index', 'learn']) analyse.trackPageView(address)
  expect(trackEventWithMap.mock.calls.filter(([event]) => event === 'enter_page_first')).toEqual([
    ['enter_page_first', { page: 'index' }],
  ])
})

test('reports hold no secrets, and page names no more than the module takes', () => {
  analyse.trackPageView(`register?phone=13800000000&type=binding`)
  expect(trackEventWithMap).toHaveBeenCalledWith('enter_page', { page: 'register?type=binding' })
  analyseModule.trackEventWithMap('share', { link: `${HOST}/live/lesson/5?inviteToken=secret` })
  expect(trackEventWithMap).toHaveBeenLastCalledWith('share', { link: `${HOST}/live/lesson/5` })
  analyse.trackPageView(`search/${'a'.repeat(60)}`)
  expect(trackPage).toHaveBeenLastCalledWith(`search/${'a'.repeat(43)}`)
})
