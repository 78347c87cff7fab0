import { http } from '@/core/http/http'
import { PageHelper } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { toImmutable } from '@/core/util/immutable'
import { mockServer } from '@/testing/mockServer'
import type { ContentItem } from './contentItem'
import { createFeedActions } from './createFeedActions'

const server = mockServer({ '/client/follow': { isFollow: 1 } })
jest.spyOn(http, 'tryFetchRemind').mockImplementation()

test('opens the login page for guests, and follows the author of the post for logged-in users', async () => {
  const openLogin = jest.spyOn(page, 'navigate').mockResolvedValue(undefined)
  const post3: ContentItem = { key: 3, contentId: 3, type: 4, link: '/dish/3', clientId: 12 }
  const list = new PageHelper<ContentItem>({ change: jest.fn() }, '/feed', (page) => page)
  list.setItem(toImmutable(post3))
  const { follow, visit } = createFeedActions(() => list)
  follow(3)
  visit(3)
  expect(server.requests).toEqual([])
  expect(openLogin).toHaveBeenCalledTimes(1)

  new loginClientModel().set({ clientId: 5 })
  follow(3)
  await new Promise(setImmediate)
  expect(server.requests).toEqual([['/client/follow', { clientId: 12 }]])
  expect(list.getItem(3).get('visitClient')?.get('isFollow')).toBe(1)
})
