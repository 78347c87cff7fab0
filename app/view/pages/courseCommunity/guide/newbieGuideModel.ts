import { List } from 'immutable'
import { declareField, Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import { PageHelper } from '@/core/list/PageHelper'
import { isBought, recordOwnership } from '@/core/purchase/purchase'
import { withQuery } from '@/core/router/url'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { guideConfigs } from './guideConfigs'
import type { GuideBlock, GuideBlockData, GuideListResponse, NewbieGuideItem } from './guideTypes'
import { GUIDE_PURCHASE_ITEM_ID } from './newbieUnlockModel'

const toBlock = ({ categoryId, style, title, item }: GuideBlockData) => ({
  key: categoryId,
  style,
  title,
  item: (item ?? []).map((entry) => ({ ...entry, key: entry.categoryItemId })),
})

/**
 * Returns the link that a row opens. Locked rows open the page on which users can buy the guide. Right after the
 * payment, no row counts as locked, even if the server hasn't registered the payment yet.
 */
export const getRowLink = (item: Immutable<NewbieGuideItem>) =>
  item.get('isLocked') && !isBought(GUIDE_PURCHASE_ITEM_ID) ? '/newbie/unlock' : item.get('link')

/**
 * The content of the beginners' guide or the baking encyclopedia, depending on the page's URL: a list for each tab, and
 * the blocks (banners, videos and courses) above the tabs.
 */
export const newbieGuideModel = Models.createClass({
  guide: guideConfigs.newbie,
  selectedIndex: 0,
  lists: declareField<PageHelper<NewbieGuideItem>[]>(),
  category: List<GuideBlock>(),
  /** Whether the request for the blocks above the tabs has finished, even if it failed. */
  isCategoryKnown: false,
  /** Whether the user still has to unlock (buy) the guide, according to the server. */
  isLock: false,

  initialize() {
    this.guide = guideConfigs[this.getSegment(0) ?? ''] ?? guideConfigs.newbie
    this.lists = this.guide.tabs.map(({ type, opensRegularCourses }) => {
      const coursePage = opensRegularCourses ? '/lesson' : '/newbie/video'
      return new PageHelper(
        this,
        withQuery('/education/getNewbieGuide', { type }),
        ({ courseGuide = [], isLock }: GuideListResponse): { data: NewbieGuideItem[] } => {
          if (this.guide.canUnlock) {
            this.isLock = Boolean(isLock)
            recordOwnership(GUIDE_PURCHASE_ITEM_ID, !isLock)
          }
          const data = courseGuide.map((row) => ({
            ...row,
            key: `${row.createTime}${row.courseId}`,
            link: row.link || withQuery(coursePage, { contentId: row.courseId }),
            isLocked: !opensRegularCourses && !row.isApply,
          }))
          return { data }
        },
      )
    })
  },

  /**
   * Selects the tab, if an index is given, and reloads its rows. Until the response arrives, the rows that were loaded
   * before are shown.
   */
  fetch(selectedIndex?: number) {
    this.selectedIndex = selectedIndex ?? this.selectedIndex
    this.change()
    return this.lists[this.selectedIndex].fetch()
  },
  get() {
    return this.lists[this.selectedIndex].get()
  },

  async fetchCategory() {
    const index = await fetchData<{ category: GuideBlockData[] }>('/education/getNewbieGuideIndex')
    this.isCategoryKnown = true
    if (index) this.category = toImmutable((index.category ?? []).map(toBlock))
    this.change()
  },
})
export type newbieGuideModel = InstanceType<typeof newbieGuideModel>
