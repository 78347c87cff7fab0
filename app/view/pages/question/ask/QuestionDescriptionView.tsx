import { Views } from '@/core/framework/Views'
import { DescriptionForm } from './DescriptionForm'
import type { QuestionDescriptionController } from './QuestionDescriptionController'

export const QuestionDescriptionView = Views.createClass<QuestionDescriptionController>()({
  render() {
    return <DescriptionForm {...this.props} action={this.action} />
  },
})
