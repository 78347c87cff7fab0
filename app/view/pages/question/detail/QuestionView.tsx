import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { QuestionController } from './QuestionController'
import { QuestionScreen } from './QuestionScreen'

export const QuestionView = Views.createClass<QuestionController>()({
  render() {
    const { questionData, loading } = this.props
    if (!questionData.get('contentId')) return <LoadingPage {...loading} />
    return <QuestionScreen {...this.props} action={this.action} />
  },
})
