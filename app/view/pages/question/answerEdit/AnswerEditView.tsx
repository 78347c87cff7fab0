import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { AnswerEditController } from './AnswerEditController'
import { AnswerForm } from './AnswerForm'

export const AnswerEditView = Views.createClass<AnswerEditController>()({
  render() {
    const { answerText, hasFailed } = this.props
    // A field that opened empty would let the user overwrite the answer unseen.
    if (answerText === undefined) {
      return <LoadingPage hasFailed={hasFailed} onRetry={() => this.action('fetch')} />
    }
    return <AnswerForm answerText={answerText} submit={(text) => this.action('submit', text)} />
  },
})
