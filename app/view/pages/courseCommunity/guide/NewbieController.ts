import { dailyCounter } from '@/core/device/dailyCounter'
import { Controllers } from '@/core/framework/createClass'
import { NewbieView } from './NewbieView'
import { newbieGuideModel } from './newbieGuideModel'

/** The page of a guide: the beginners' guide (`/newbie`) or the baking encyclopedia (`/baike`). */
export const NewbieController = Controllers.createClass({
  models: { newbieGuideModel },
  passes: { newbieGuideModel: ['fetch'] },
  isFirst: false,

  initialize() {
    this.loadView(NewbieView)
  },

  async onCreate() {
    const { guide } = this.newbieGuideModel
    this.fetch()
    // On the first visit, the video above the tabs starts automatically. Find out whether this is the first visit
    // before loading the video: it reads its prop `autoPlay` only on mount.
    if (guide.firstVisitKey) this.isFirst = await dailyCounter.isFirst(guide.firstVisitKey).catch(() => false)
    this.newbieGuideModel.fetchCategory()
  },
  onResume() {
    this.refresh()
  },

  /** Reloads the rows of the selected tab. The content above the tabs is loaded only if it's missing. */
  refresh() {
    if (this.newbieGuideModel.category.isEmpty()) this.newbieGuideModel.fetchCategory()
    return this.fetch()
  },

  render() {
    const { guide, category, isCategoryKnown, selectedIndex, isLock } = this.newbieGuideModel
    return {
      guide,
      category,
      isCategoryKnown,
      selectedIndex,
      isLock,
      isFirst: this.isFirst,
      data: this.newbieGuideModel.get(),
    }
  },
})
export type NewbieController = InstanceType<typeof NewbieController>
