import type { PageProps } from '@/core/framework/Views'
import { useDraft } from '@/core/sending/useDraft'
import type { AnswerEditController } from './AnswerEditController'
import { AnswerForm } from './AnswerForm'

export function AnswerEditView({ draftName, isNew, formerText = '', action }: PageProps<AnswerEditController>) {
  const [text, setText, draft] = useDraft(draftName, formerText)
  const submit = () => draft.send((typed) => action(isNew ? 'addAnswer' : 'modAnswer', typed))
  return <AnswerForm text={text} onChange={setText} submit={submit} />
}
