import type { List } from 'immutable'
import { type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import { ask } from '@/core/http/ask'
import type { PageHelper, RowKey } from '@/core/list/PageHelper'
import { answerCache } from '@/core/util/answerCache'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { oneAtATime } from '@/core/util/oneAtATime'

/** A circle of the community that a feed has a tab for. */
interface CommunityTag {
  communityTagId: number
  tagName: string
  communityId: number
}

export interface FeedTab {
  key: string | number
  title: string
}

export interface LoadedTab<Row extends { key: RowKey }> extends FeedTab {
  list: PageHelper<Row>
}

interface Settings<Row extends { key: RowKey }> {
  /** The tabs in front of those of the circles. */
  fixed: LoadedTab<Row>[]
  /** The tab to begin with, which also takes the place of a selected one that is gone. */
  start?: number
  /** The `type` for which the service names the circles, and where the next start finds them. */
  tagType: number
  tagKey: string
  createList(communityId: number): PageHelper<Row>
  change(): void
}

/** The posts of a circle. The service sends them either way. */
export const toPosts = ({ content }: { content: ContentRow[] | Page<ContentRow> }) => ({
  data: ('data' in content ? content.data : content).map((row) => {
    const key = `${row.contentId}type2`
    return { ...toContentItem(row, key), key }
  }),
})

/** A feed with tabs: some of its own, and one for each circle of the community. Each keeps its rows. */
export class CircleFeed<Row extends { key: RowKey }> {
  selectedIndex: number
  /** What the strip of tabs shows. */
  tagData!: List<Immutable<FeedTab>>
  private tabs: LoadedTab<Row>[]
  /** Settles when the circles of the last start are there. */
  private restored: Promise<void>
  /** The service has named the circles since the start. */
  private hasTags = false

  constructor(private settings: Settings<Row>) {
    this.selectedIndex = settings.start ?? 0
    this.tabs = settings.fixed
    this.setTags([])
    this.restored = this.restore()
  }

  private async restore() {
    const stored = await answerCache.get<CommunityTag[]>(this.settings.tagKey)
    if (stored) this.setTags(stored)
  }

  private fetchTag = oneAtATime(async () => {
    await this.restored
    const { tagType, tagKey } = this.settings
    const tags = await ask<CommunityTag[] | null>('/community/getTag', { type: tagType })
    if (tags === undefined) return
    this.hasTags = true
    answerCache.set(tagKey, tags)
    this.setTags(tags ?? [])
  })

  /** A tab that stays keeps its rows, and the selected one stays selected. */
  private setTags(tags: CommunityTag[]) {
    const { fixed, start = 0, createList, change } = this.settings
    const selected = this.tabs[this.selectedIndex]
    const circles = tags.map(({ communityTagId: key, tagName: title, communityId }) => {
      const held = this.tabs.find((tab) => tab.key === key)
      return { key, title, list: held?.list ?? createList(communityId) }
    })
    this.tabs = [...fixed, ...circles]
    const index = this.tabs.findIndex(({ key }) => key === selected.key)
    this.selectedIndex = index < 0 ? start : index
    this.tagData = toImmutable(this.tabs.map(({ key, title }) => ({ key, title })))
    change()
  }

  /** Selects a tab and loads it again, and the circles while they are missing. */
  fetch(index: number) {
    if (!this.hasTags) this.fetchTag()
    this.selectedIndex = index
    const loading = this.list.fetch()
    this.settings.change()
    return loading
  }

  /** The rows of the selected tab. */
  get list() {
    return this.tabs[this.selectedIndex].list
  }
}
