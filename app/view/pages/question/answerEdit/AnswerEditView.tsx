import { useState } from 'react'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { useDraft } from '@/core/sending/useDraft'
import { useChanged } from '@/view/shared/asksBeforeLeaving'
import type { AnswerEditController } from './AnswerEditController'
import { AnswerForm } from './AnswerForm'
import { answerDraft } from './questionAnswerEditModel'

export function AnswerEditView({ questionId, isNew, formerText, action }: PageProps<AnswerEditController>) {
  if (isNew) return <NewAnswer questionId={questionId} submit={(text) => action('addAnswer', text)} />
  return <ChangedAnswer formerText={formerText} submit={(text) => action('modAnswer', text)} />
}

interface AnswerProps {
  /** Resolves to whether the answer is published. */
  submit(text: string): Promise<boolean>
}

function NewAnswer({ questionId, submit }: AnswerProps & { questionId: string }) {
  const [text, setText, draft] = useDraft(answerDraft(questionId), '')
  const giveUp = () => {
    draft.giveUp()
    page.back()
  }
  return <AnswerForm text={text} onChange={setText} submit={() => draft.send(submit)} cancel={giveUp} />
}

function ChangedAnswer({ formerText, submit }: AnswerProps & { formerText: string }) {
  const [text, setText] = useState(formerText)
  useChanged(text !== formerText)
  return <AnswerForm text={text} onChange={setText} submit={() => submit(text)} />
}
