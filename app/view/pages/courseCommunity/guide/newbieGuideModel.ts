import { List } from 'immutable'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { PageHelper } from '@/core/list/PageHelper'
import { isBought, reconcile } from '@/core/purchase/purchase'
import { withQuery } from '@/core/router/url'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { isMarked } from '@/core/util/isMarked'
import { guides } from './guides'
import type { GuideBlock, GuideCategory, GuidePage, NewbieGuideItem } from './guideTypes'
import { GUIDE } from './newbieUnlockModel'

const toBlock = ({ categoryId, style, title, item }: GuideCategory) => ({
  key: categoryId,
  style: Number(style),
  title,
  item: (item ?? []).map((entry) => ({ ...entry, key: entry.categoryItemId })),
})

/** Where a row leads. Who has just unlocked the guide need not wait until the service knows it. */
export const linkOf = (item: Immutable<NewbieGuideItem>) =>
  item.get('isLocked') && !isBought(GUIDE) ? '/newbie/unlock' : item.get('link')

/** The lists of the guide that the screen's address names, and what stands above them. */
export const newbieGuideModel = Models.createClass({
  guide: guides.newbie,
  /** The tab on screen. */
  selectedIndex: 0,
  lists: slot<PageHelper<NewbieGuideItem>[]>(),
  category: List<GuideBlock>(),
  /** What stands above the lists is there, or has been refused. */
  isCategoryKnown: false,
  /** The service says that the user has yet to unlock the guide. */
  isLock: false,

  initialize() {
    this.guide = guides[this.getSegment(0) ?? ''] ?? guides.newbie
    this.lists = this.guide.tabs.map(({ type, isOpen }) => {
      const coursePage = isOpen ? '/lesson' : '/newbie/video'
      return new PageHelper(
        this,
        withQuery('/education/getNewbieGuide', { type }),
        ({ courseGuide = [], isLock }: GuidePage): { data: NewbieGuideItem[] } => {
          this.isLock = Boolean(isLock)
          reconcile(GUIDE, !isLock)
          const data = courseGuide.map((row) => ({
            ...row,
            key: `${row.createTime}${row.courseId}`,
            link: row.link || withQuery(coursePage, { contentId: row.courseId }),
            isLocked: !isOpen && !isMarked(row.isApply),
          }))
          return { data }
        },
      )
    })
  },

  /** Shows the tab with the rows that are held, and loads them again. */
  fetch(selectedIndex?: number) {
    this.selectedIndex = selectedIndex ?? this.selectedIndex
    this.change()
    return this.lists[this.selectedIndex].fetch()
  },
  get() {
    return this.lists[this.selectedIndex].get()
  },

  async fetchCategory() {
    const index = await ask<{ category: GuideCategory[] }>('/education/getNewbieGuideIndex')
    this.isCategoryKnown = true
    if (index) this.category = toImmutable((index.category ?? []).map(toBlock))
    this.change()
  },
})
export type newbieGuideModel = InstanceType<typeof newbieGuideModel>
