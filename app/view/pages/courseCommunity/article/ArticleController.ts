import { adHubModel } from '@/components/content/adHubModel'
import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { recommendCourseModel } from '@/view/shared/recommendCourseModel'
import { ArticleView } from './ArticleView'
import { articleModel } from './articleModel'

/** The place for advertisements on pages of content. */
const AD_LOCATION = 1

export const ArticleController = Controllers.createClass({
  models: { articleModel, adHubModel, recommendCourseModel },

  initialize() {
    this.loadView(whenLoaded(ArticleView, ({ articleData }) => articleData.get('contentId')))
  },

  onCreate() {
    this.adHubModel.fetch(AD_LOCATION)
  },
  async onShow() {
    const { article } = this.articleModel
    const isFirst = article.get().isEmpty()
    // Who comes back from a recommended course finds the same ones.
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
      adData: this.adHubModel.get(AD_LOCATION),
      recommendCourse: this.recommendCourseModel.getRandomCourse(),
    }
  },
})
export type ArticleController = InstanceType<typeof ArticleController>
