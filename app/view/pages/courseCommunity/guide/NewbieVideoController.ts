import { createRef, type RefObject } from 'react'
import { adHubModel } from '@/components/content/adHubModel'
import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import type { CourseVideoHandle } from '@/components/content/video/CourseVideoView'
import { withLoadingPage } from '@/components/ui/Loading'
import { dailyCounter } from '@/core/device/dailyCounter'
import { keepAwakeMixin } from '@/core/device/keepAwakeMixin'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers, declareField } from '@/core/framework/createClass'
import type { StatusBarOption } from '@/core/framework/statusBar'
import { recommendCourseModel } from '@/view/shared/recommendCourseModel'
import { NewbieVideoScreen } from './NewbieVideoScreen'
import { newbieVideoModel } from './newbieVideoModel'

/** Id of the ad placement on pages with an article or a video. */
const AD_PLACEMENT_ID = 1

/**
 * The page of a video in the beginners' guide or the baking encyclopedia. The video starts automatically when the user
 * opens it for the first time.
 */
export const NewbieVideoController = Controllers.createClass({
  models: { newbieVideoModel, adHubModel, recommendCourseModel },
  uses: [keepAwakeMixin],
  player: declareField<RefObject<CourseVideoHandle | null>>(),
  isFirst: false,

  initialize() {
    this.loadView(withLoadingPage(NewbieVideoScreen, ({ data }) => !data.isEmpty()))
    this.player = createRef()
  },

  async onCreate() {
    const { contentId } = this.newbieVideoModel
    analyseModule.trackEventWithMap('enter_page_baike_video', { contentId })
    this.adHubModel.fetch(AD_PLACEMENT_ID)
    // The video starts automatically if the user hasn't opened it before. Find that out before loading the video: the
    // player reads its prop `autoPlay` only on mount.
    this.isFirst = await dailyCounter.isFirst(`pqo_newbie_video_content_${contentId}`).catch(() => false)
    this.fetch()
  },
  onResume() {
    if (this.newbieVideoModel.video.get().isEmpty()) this.fetch()
    this.player.current?.onResume()
  },
  onPause() {
    this.player.current?.onPause()
  },

  renderStatusBar(): StatusBarOption {
    return { style: 'light-content', backgroundColor: 'transparent' }
  },

  async fetch() {
    if (!(await this.newbieVideoModel.fetch())) return
    this.recommendCourseModel.fetchRandomCourseWithKey(this.newbieVideoModel.video.get().get('title'))
  },
  collect() {
    this.newbieVideoModel.collect()
    setLastType(CollectTypes.ARTICLE)
  },

  render() {
    const { player, isFirst } = this
    const { video } = this.newbieVideoModel
    return {
      player,
      isFirst,
      data: video.get(),
      loading: { ...video.loading, onRetry: () => this.fetch() },
      adData: this.adHubModel.get(AD_PLACEMENT_ID),
      recommendCourse: this.recommendCourseModel.getRandomCourse(),
    }
  },
})
export type NewbieVideoController = InstanceType<typeof NewbieVideoController>
