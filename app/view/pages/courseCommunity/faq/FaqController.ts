import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { FaqView } from './FaqView'
import { universityFaqModel } from './universityFaqModel'

/** The page of one question about a course, with the teacher's answer. */
export const FaqController = Controllers.createClass({
  models: { universityFaqModel },

  initialize() {
    this.loadView(withLoadingPage(FaqView, ({ faq }) => faq.get('key')))
  },

  onShow() {
    this.universityFaqModel.getFaq()
  },
  like() {
    return this.universityFaqModel.like(this.universityFaqModel.educationCourseFaqId)
  },

  render() {
    const { universityFaqModel } = this
    return { faq: universityFaqModel.getFaqData(), loading: universityFaqModel.faq.loading }
  },
})
export type FaqController = InstanceType<typeof FaqController>
