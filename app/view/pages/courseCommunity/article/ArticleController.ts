import { adHubModel } from '@/components/content/adHubModel'
import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import { Controllers } from '@/core/framework/createClass'
import { recommendCourseModel } from '@/view/shared/recommendCourseModel'
import { ArticleView } from './ArticleView'
import { articleModel } from './articleModel'

/** The place for advertisements on pages of content. */
const AD_LOCATION = 1

export const ArticleController = Controllers.createClass({
  models: { articleModel, adHubModel, recommendCourseModel },

  initialize() {
    this.loadView(ArticleView)
  },

  async onCreate() {
    this.adHubModel.fetch(AD_LOCATION)
    if (!(await this.articleModel.fetch())) return
    this.recommendCourseModel.fetchRandomCourseWithKey(this.articleModel.article.get().get('coverTitle'))
  },
  onResume() {
    this.articleModel.fetch()
  },
  collect() {
    this.articleModel.collect()
    setLastType(CollectTypes.ARTICLE)
  },

  render() {
    const { article } = this.articleModel
    return {
      articleData: article.get(),
      loading: article.loading,
      adData: this.adHubModel.get(AD_LOCATION),
      recommendCourse: this.recommendCourseModel.getRandomCourse(),
    }
  },
})
export type ArticleController = InstanceType<typeof ArticleController>
