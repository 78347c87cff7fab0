import { adHubModel } from '@/components/content/adHubModel'
import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { recommendCourseModel } from '@/view/shared/recommendCourseModel'
import { ArticleView } from './ArticleView'
import { articleModel } from './articleModel'

/** Id of the ad placement on pages with an article or a video. */
const AD_PLACEMENT_ID = 1

export const ArticleController = Controllers.createClass({
  models: { articleModel, adHubModel, recommendCourseModel },

  initialize() {
    this.loadView(withLoadingPage(ArticleView, ({ articleData }) => articleData.get('contentId')))
  },

  onCreate() {
    this.adHubModel.fetch(AD_PLACEMENT_ID)
  },
  async onShow() {
    const { article } = this.articleModel
    const isFirst = article.get().isEmpty()
    // Load the recommended courses only once. They are random: a user who comes back from one of them should find the
    // same list.
    if ((await article.fetch()) && isFirst) {
      this.recommendCourseModel.fetchRandomCourseWithKey(article.get().get('coverTitle'))
    }
  },

  collect() {
    this.articleModel.collect()
    setLastType(CollectTypes.ARTICLE)
  },

  render() {
    const { article } = this.articleModel
    return {
      articleData: article.get(),
      loading: { ...article.loading, onRetry: () => this.onShow() },
      adData: this.adHubModel.get(AD_PLACEMENT_ID),
      recommendCourse: this.recommendCourseModel.getRandomCourse(),
    }
  },
})
export type ArticleController = InstanceType<typeof ArticleController>
