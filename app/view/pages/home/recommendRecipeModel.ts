import type { List } from 'immutable'
import { type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import { followRow, likeRow, rewardRow } from '@/components/content/rowActions'
import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { getPageType } from '@/core/list/getPageType'
import { type PageChunk, PageHelper } from '@/core/list/PageHelper'
import { answerCache } from '@/core/util/answerCache'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { CommunityTag, FeedItem, FeedTab, RecommendRow } from './homeTypes'

interface LoadedTab extends FeedTab {
  list: PageHelper<FeedItem>
}

/** In front of those of the community. */
const FIXED_TABS = 2

const TAG_PATH = '/community/getTag'

const COURSE = 16
/** The page of a course, by who owns it. */
const COURSE_PATHS: Record<number, string> = {
  1: '/live/lesson/',
  2: '/lesson?contentId=',
  3: '/newbie/video?contentId=',
}
/** The home page opens a recipe list as everybody sees it. */
const RECIPE_LISTS = [14, 15]

function linkOf({ contentType, contentId, courseOwnerType = 0, courseId, link = '' }: RecommendRow) {
  if (contentType === COURSE) return courseOwnerType in COURSE_PATHS ? COURSE_PATHS[courseOwnerType] + courseId : link
  if (RECIPE_LISTS.includes(contentType)) return `/collection/${contentId}`
  return link || (getPageType(contentType, contentId) ?? '')
}

export const _recommendDataFilter = ({ count, data }: Page<RecommendRow>) => ({
  count,
  data: data.map((row): FeedItem => ({ ...row, key: `${row.contentType}_${row.contentId}`, link: linkOf(row) })),
})

const toFeedItem = (row: ContentRow): FeedItem => {
  const key = `${row.contentId}type2`
  return { ...toContentItem(row, key), key }
}

/** The service sends the rows of the community either way. */
export const _dataFilter = ({ content }: { content: ContentRow[] | Page<ContentRow> }) => ({
  data: ('data' in content ? content.data : content).map(toFeedItem),
})

const createTab = (key: FeedTab['key'], title: string, path: string, filter: (data: never) => PageChunk<FeedItem>) => ({
  key,
  title,
  list: new PageHelper(path, filter),
})

/** The feed of the home page: a selection, what beginners bake, and what is popular in each circle of the community. */
export const recommendRecipeModel = Models.createClass({
  selectedIndex: 0,
  tabs: slot<LoadedTab[]>(),
  tagData: slot<List<Immutable<FeedTab>>>(),
  /** The service has given the circles since the start. */
  hasTags: false,
  restored: slot<Promise<void>>(),

  initialize() {
    this.tabs = [
      createTab('selection', '精选', '/recommend/getIndexSelect', _recommendDataFilter),
      createTab('beginners', '新手', '/feed/getMustDo?operation=1', _dataFilter),
    ]
    this.setTags([])
    this.restored = this.restore()
  },

  async restore() {
    const stored = await answerCache.get<CommunityTag[]>(TAG_PATH)
    if (stored) this.setTags(stored)
  },

  async fetchTag() {
    await this.restored
    const { code, msg, data } = await http.get<CommunityTag[] | null>(TAG_PATH, { type: 1 })
    if (code !== 0) return message(msg)
    this.hasTags = true
    answerCache.set(TAG_PATH, data)
    this.setTags(data ?? [])
  },

  /** A tab that stays keeps its rows, and the selected one stays selected. */
  setTags(tags: CommunityTag[]) {
    const selected = this.tabs[this.selectedIndex]
    const communityTabs = tags.map(({ communityTagId, tagName, communityId }) => {
      const held = this.tabs.find(({ key }) => key === communityTagId)
      const path = `/feed/getHotByCommunity?operation=1&communityId=${communityId}`
      return Object.assign(held ?? createTab(communityTagId, tagName, path, _dataFilter), { title: tagName })
    })
    this.tabs = [...this.tabs.slice(0, FIXED_TABS), ...communityTabs]
    this.selectedIndex = Math.max(0, this.tabs.indexOf(selected))
    this.tagData = toImmutable(this.tabs.map(({ key, title }) => ({ key, title })))
    this.change()
  },

  /** Selects a tab and loads it again. */
  fetch(index = 0) {
    this.selectedIndex = index
    const loading = this.getCurrent().fetch(() => this.change())
    this.change()
    return loading
  },

  fetchMore() {
    return this.getCurrent().fetchNext(() => this.change())
  },

  getCurrent() {
    return this.tabs[this.selectedIndex].list
  },

  get() {
    return this.getCurrent().get()
  },

  getTag() {
    return this.tagData
  },

  like(index: number) {
    const row = this.get().get('data').get(index)
    return row && likeRow(this.getCurrent(), row.get('key'), row.get('contentId'), () => this.change())
  },

  reward(index: number) {
    const row = this.get().get('data').get(index)
    return row && rewardRow(this.getCurrent(), row.get('key'), row.get('contentId'), () => this.change())
  },

  follow(index: number) {
    const row = this.get().get('data').get(index)
    return row && followRow(this.getCurrent(), row.get('key'), row.get('clientId'), () => this.change())
  },
})
export type recommendRecipeModel = InstanceType<typeof recommendRecipeModel>
