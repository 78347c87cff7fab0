import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { useDraft } from '@/core/sending/useDraft'
import { useReportUnsavedInput } from '@/view/shared/createConfirmLeavingMixin'
import { useDraftField } from '@/view/shared/postDraft'
import type { AnswerEditController } from './AnswerEditController'
import { AnswerForm } from './AnswerForm'
import { getAnswerDraftName } from './questionAnswerEditModel'

export function AnswerEditView({ questionId, isNew, formerText, action }: PageProps<AnswerEditController>) {
  if (isNew) return <NewAnswerForm questionId={questionId} submit={(text) => action('addAnswer', text)} />
  return <ExistingAnswerForm formerText={formerText} submit={(text) => action('modAnswer', text)} />
}

interface SubmitProps {
  /** Resolves to true if the answer was saved. */
  submit(text: string): Promise<boolean>
}

function NewAnswerForm({ questionId, submit }: SubmitProps & { questionId: string }) {
  const [text, setText, draft] = useDraft(getAnswerDraftName(questionId), '')
  const discard = () => {
    draft.discard()
    page.back()
  }
  return <AnswerForm text={text} onChange={setText} submit={() => draft.send(submit)} cancel={discard} />
}

function ExistingAnswerForm({ formerText, submit }: SubmitProps & { formerText: string }) {
  const [text, setText] = useDraftField('text', formerText)
  useReportUnsavedInput(text !== formerText)
  return <AnswerForm text={text} onChange={setText} submit={() => submit(text)} />
}
