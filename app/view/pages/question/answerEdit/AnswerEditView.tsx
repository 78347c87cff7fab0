import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { useDraft } from '@/core/sending/useDraft'
import type { AnswerEditController } from './AnswerEditController'
import { AnswerForm } from './AnswerForm'

export function AnswerEditView({ draftName, isNew, formerText = '', action }: PageProps<AnswerEditController>) {
  const [text, setText, draft] = useDraft(draftName, formerText)
  const submit = () => draft.send((typed) => action(isNew ? 'addAnswer' : 'modAnswer', typed))
  const discard = () => {
    draft.discard()
    page.back()
  }
  // Changes to an existing answer stay: the form asks about them when it opens again.
  return <AnswerForm text={text} onChange={setText} submit={submit} cancel={isNew ? discard : undefined} />
}
