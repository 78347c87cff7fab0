import { useEffect } from 'react'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { useScreenKey } from '@/core/navigation/useScreenKey'
import { useOverlayBack } from '@/core/overlay/useOverlayBack'
import { unsent } from '@/core/sending/unsent'
import { onUserLeave } from '@/core/session/userState'
import { isAgreed, useQuestion } from './confirm'

const toQuestion = (name: string, deed: string) => `${name}还没有${deed}，确定离开吗？`
const CHANGES = toQuestion('修改', '保存')

/** Asks once before something is lost: "作品还没有发布，确定离开吗？" Gives whether to leave. */
export const confirmLeaving = (name: string, deed = '发布') => isAgreed(toQuestion(name, deed))

/** The open forms that have changed, each with the key of its screen. */
const changedForms = new Set<{ screen?: string }>()
onUserLeave(() => {
  for (const form of changedForms) if (!rootNavigator.isInFront(form.screen)) changedForms.delete(form)
})
const hasChangedForm = (screen: string) => [...changedForms].some((form) => form.screen === screen)
unsent.add(hasChangedForm)

/**
 * For a form over its page, or in an overlay, that changes what stands already. Whoever would lose something is asked
 * once, also when the whole screen is about to close. Gives the one way out, for the form's own buttons; the phone's
 * back button takes it, too.
 */
export function useLeaveForm(isChanged: boolean, close: () => void) {
  const ask = useQuestion(isChanged)
  const leave = async () => {
    if (!isChanged || (await ask(CHANGES))) close()
  }
  useOverlayBack(leave)

  const screen = useScreenKey()
  useEffect(() => {
    if (!isChanged) return
    const form = { screen }
    changedForms.add(form)
    return () => void changedForms.delete(form)
  }, [isChanged, screen])
  return leave
}

/** Whether the screen may close without the changes in its open forms. */
export const mayLoseForms = (screen: string) => !hasChangedForm(screen) || isAgreed(CHANGES)
