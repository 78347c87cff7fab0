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
    const article = await this.articleModel.fetch()
    if (article) this.recommendCourseModel.fetchRandomCourseWithKey(article.get('coverTitle'))
  },
  onResume() {
    this.articleModel.fetch()
  },
  collect() {
    this.articleModel.collect()
    setLastType(CollectTypes.ARTICLE)
  },

  render() {
    return {
      articleData: this.articleModel.article,
      hasFailed: this.articleModel.hasFailed,
      adData: this.adHubModel.get(AD_LOCATION),
      recommendCourse: this.recommendCourseModel.getRandomCourse(),
    }
  },
})
export type ArticleController = InstanceType<typeof ArticleController>
