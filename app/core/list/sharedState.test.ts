import { userState } from '@/core/session/userState'
import { toImmutable } from '@/core/util/immutable'
import { LoadedRecord } from './LoadedRecord'
import { createSharedStateGetter } from './sharedState'

test('shares one instance per id between all screens, and creates a new one for the next user', () => {
  const openDish = createSharedStateGetter(
    (owner, contentId) => new LoadedRecord<{ title: string }>(owner, '/dish/get', { contentId }),
  )
  const [first, second] = [{ change: jest.fn() }, { change: jest.fn() }]
  const dish = openDish(first, 5)
  expect(openDish(second, '5')).toBe(dish)
  expect(openDish(second, 6)).not.toBe(dish)
  dish.set(toImmutable({ title: '戚风' }))
  expect([first.change.mock.calls.length, second.change.mock.calls.length]).toEqual([1, 1])
  userState.applyEvent('login', { clientId: 5 })
  userState.applyEvent('logout')
  expect(openDish(first, 5).get().get('title')).toBeUndefined()
})
