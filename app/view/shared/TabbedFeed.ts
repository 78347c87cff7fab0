import type { List } from 'immutable'
import { type ContentRow, getPageRows, toContentItem } from '@/components/content/contentItem'
import { fetchData } from '@/core/http/requests'
import type { PageHelper, RowKey } from '@/core/list/PageHelper'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { oneAtATime } from '@/core/util/oneAtATime'
import { responseCache } from '@/core/util/responseCache'

/** A topic of the community, such as cakes. The feed has a tab for each topic. */
interface CommunityTag {
  communityTagId: number
  tagName: string
  communityId: number
}

export interface FeedTab {
  key: string | number
  title: string
}

export interface FeedTabWithList<Row extends { key: RowKey }> extends FeedTab {
  list: PageHelper<Row>
}

interface TabbedFeedOptions<Row extends { key: RowKey }> {
  /** Tabs that are always shown, before those of the topics. */
  fixedTabs: FeedTabWithList<Row>[]
  /** Index of the tab that is selected at first, and when the selected tab disappears because its topic was deleted. */
  defaultIndex?: number
  /** Which topics to load: 1 for those of the home page, 2 for those of the community page. */
  tagType: number
  /** Storage key under which the loaded topics are cached. */
  tagKey: string
  createList(communityId: number): PageHelper<Row>
  change(): void
}

/** Converts the posts in a response to rows. */
export const toPosts = ({ content }: { content?: ContentRow[] | { data?: ContentRow[] } }) => ({
  data: getPageRows(content).map((row) => {
    const key = `${row.contentId}type2`
    return { ...toContentItem(row, key), key }
  }),
})

/** A feed with tabs: some fixed ones, and one for each topic of the community. Each tab keeps its loaded posts. */
export class TabbedFeed<Row extends { key: RowKey }> {
  selectedIndex: number
  /** Keys and titles for the tab bar. */
  tagData!: List<Immutable<FeedTab>>
  private tabs: FeedTabWithList<Row>[]
  /** Resolves when the topics have been read from the cache. */
  private restored: Promise<void>
  /** Whether the topics have been loaded from the server, not just from the cache. */
  private hasLoadedTopics = false

  constructor(private settings: TabbedFeedOptions<Row>) {
    this.selectedIndex = settings.defaultIndex ?? 0
    this.tabs = settings.fixedTabs
    this.setTopics([])
    this.restored = this.restore()
  }

  private async restore() {
    const stored = await responseCache.get<CommunityTag[]>(this.settings.tagKey)
    if (stored) this.setTopics(stored)
  }

  private fetchTag = oneAtATime(async () => {
    await this.restored
    const { tagType, tagKey } = this.settings
    const tags = await fetchData<CommunityTag[] | null>('/community/getTag', { type: tagType })
    if (tags === undefined) return
    this.hasLoadedTopics = true
    responseCache.set(tagKey, tags)
    this.setTopics(tags ?? [])
  })

  /** Updates the tabs of the topics. Tabs that still exist keep their posts, and the selected tab stays selected. */
  private setTopics(tags: CommunityTag[]) {
    const { fixedTabs, defaultIndex = 0, createList, change } = this.settings
    const selected = this.tabs[this.selectedIndex]
    const topicTabs = tags.map(({ communityTagId: key, tagName: title, communityId }) => {
      const held = this.tabs.find((tab) => tab.key === key)
      return { key, title, list: held?.list ?? createList(communityId) }
    })
    this.tabs = [...fixedTabs, ...topicTabs]
    const index = this.tabs.findIndex(({ key }) => key === selected.key)
    this.selectedIndex = index < 0 ? defaultIndex : index
    this.tagData = toImmutable(this.tabs.map(({ key, title }) => ({ key, title })))
    change()
  }

  fetch(index: number) {
    if (!this.hasLoadedTopics) this.fetchTag()
    this.selectedIndex = index
    const loading = this.list.fetch()
    this.settings.change()
    return loading
  }

  get list() {
    return this.tabs[this.selectedIndex].list
  }
}
