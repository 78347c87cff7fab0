import { analytics } from '@/platform/analytics'
import { loginClientModel } from './loginClientModel'
import { trackUnfollowEvent } from './trackUnfollowEvent'

test('reports who has unfollowed whom, with an empty id for guests', () => {
  const trackEventWithMap = jest.fn()
  Object.assign(analytics, { trackEventWithMap })
  trackUnfollowEvent(123)
  new loginClientModel().set({ clientId: 5 })
  trackUnfollowEvent(123)
  expect(trackEventWithMap.mock.calls).toEqual([
    ['click_unfollow', { selfClientId: '', targetClientId: '123' }],
    ['click_unfollow', { selfClientId: '5', targetClientId: '123' }],
  ])
})
