import AsyncStorage from '@react-native-async-storage/async-storage'
import type { ContentItem } from '@/components/content/contentItem'
import { PageHelper } from '@/core/list/PageHelper'
import { mockServer, Rejection } from '@/testing/mockServer'
import { TabbedFeed, toPosts } from './TabbedFeed'

jest.mock('@/core/util/message')

const CAKES = { communityTagId: 1, tagName: '蛋糕圈', communityId: 91 }
const BREADS = { communityTagId: 2, tagName: '面包圈', communityId: 92 }
const rows = [
  { contentId: 5, type: 2 },
  { contentId: 6, type: 2 },
]

const { requests, responses } = mockServer({ 最新: { content: rows }, 'circle 92': { content: rows } })

const listOf = (path: string) => new PageHelper<ContentItem>({ change() {} }, path, toPosts)
const flushPromises = () => new Promise((resolve) => setTimeout(resolve))

const open = () =>
  new TabbedFeed({
    fixedTabs: ['关注', '最新'].map((title) => ({ key: title, title, list: listOf(title) })),
    defaultIndex: 1,
    tagType: 2,
    tagKey: 'circles',
    createList: (communityId) => listOf(`circle ${communityId}`),
    change: jest.fn(),
  })
const titlesOf = (feed: TabbedFeed<ContentItem>) => feed.tagData.map((tab) => tab.get('title')).toJS()

beforeEach(() => {
  responses['/community/getTag'] = new Rejection()
})

test('shows the cached topics first, and keeps the posts and the selection when new topics are loaded', async () => {
  await AsyncStorage.clear()
  responses['/community/getTag'] = [CAKES, BREADS]
  open().fetch(1)
  await flushPromises()

  responses['/community/getTag'] = new Rejection()
  const feed = open()
  await flushPromises()
  expect(titlesOf(feed)).toEqual(['关注', '最新', '蛋糕圈', '面包圈'])
  await feed.fetch(3)
  expect(requests).toContainEqual(['circle 92', expect.anything()])

  responses['/community/getTag'] = [{ ...BREADS, tagName: '面包' }, CAKES]
  feed.fetch(3)
  await flushPromises()
  expect(titlesOf(feed)).toEqual(['关注', '最新', '面包', '蛋糕圈'])
  expect([feed.selectedIndex, feed.list.get().get('data').size]).toEqual([2, 2])
})

test('selects the initial tab if the selected topic no longer exists', async () => {
  await AsyncStorage.clear()
  responses['/community/getTag'] = [CAKES]
  open().fetch(1)
  await flushPromises()
  const feed = open()
  await flushPromises()
  responses['/community/getTag'] = null
  feed.fetch(2)
  await flushPromises()
  expect([titlesOf(feed), feed.selectedIndex]).toEqual([['关注', '最新'], 1])
})

test('loads a tab again after its first load has failed', async () => {
  const feed = open()
  responses.最新 = new Rejection()
  await feed.fetch(1)
  expect(feed.list.get().get('hasFailed')).toBe(true)
  responses.最新 = { content: rows }
  const retry = feed.list.fetchNext()
  expect(feed.list.get().get('hasFailed')).toBe(false)
  await retry
  expect(feed.list.get().get('data').size).toBe(2)
})

test('accepts posts as an array or as a page with a count', () => {
  for (const content of [rows, { count: 2, data: rows }]) {
    expect(toPosts({ content }).data.map(({ key }) => key)).toEqual(['5type2', '6type2'])
  }
})

test.each([{}, { content: {} }])('accepts a response without posts: %j', (response) => {
  expect(toPosts(response).data).toEqual([])
})
