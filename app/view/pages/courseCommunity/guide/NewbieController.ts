import { dailyCounter } from '@/core/device/dailyCounter'
import { Controllers } from '@/core/framework/createClass'
import { NewbieView } from './NewbieView'
import { newbieGuideModel } from './newbieGuideModel'

/** The path for beginners, or the encyclopedia: the address tells which. */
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
    // A video that begins by itself has to know it when it is drawn.
    if (guide.firstVisitKey) this.isFirst = await dailyCounter.isFirst(guide.firstVisitKey).catch(() => false)
    this.newbieGuideModel.fetchCategory()
  },
  onResume() {
    this.refresh()
  },

  /** The blocks stay as they are once they are there. */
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
