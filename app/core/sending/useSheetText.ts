import { useId } from 'react'
import { useLeaveForm } from '@/core/dialog/confirmLeaving'
import { useDraft } from './useDraft'

/**
 * What becomes of a text when the phone's back button closes its sheet. A new one is a draft, whose name says what it
 * is for: opened again, it is there. For a change of what stands already, "ask" asks whether to lose it. "forget" is
 * for codes and the like. A button "取消" always gives the text up.
 */
export type Unsent = { draft: string } | 'ask' | 'forget'

/**
 * The text of a sheet, as `useDraft` gives it. `close` closes the sheet. One that another screen may take down for a
 * while hands over a `draftName` that stays.
 */
export function useSheetText(unsent: Unsent, initial: string, close: () => void, draftName?: string) {
  const id = useId()
  const isDraft = typeof unsent === 'object'
  const [text, setText, draft] = useDraft(isDraft ? unsent.draft : (draftName ?? id), initial, isDraft)
  const leave = () => {
    if (!isDraft) draft.giveUp()
    close()
  }
  useLeaveForm(unsent === 'ask' && text !== initial, leave)
  return [text, setText, draft] as const
}
