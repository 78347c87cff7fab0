import { useEffect } from 'react'
import { useScreenKey } from '@/core/navigation/useScreenKey'
import { useOverlayBackHandler } from '@/core/overlay/useOverlayBackHandler'
import { askForConfirmation, useConfirmation } from './confirm'

const formatLeaveQuestion = (name: string, missingStep: string) => `${name}还没有${missingStep}，确定离开吗？`
const UNSAVED_CHANGES_QUESTION = formatLeaveQuestion('修改', '保存')

/**
 * Asks for confirmation before unsaved input is lost. `confirmLeaving('作品', '发布')` asks "作品还没有发布，确定离开吗？" (your post
 * hasn't been published yet, leave anyway?). Resolves to true if the user wants to leave.
 */
export const confirmLeaving = (name: string, missingStep = '发布') =>
  askForConfirmation(formatLeaveQuestion(name, missingStep))

/** Open forms with unsaved changes, each with the key of its screen. */
const changedForms = new Set<{ screen?: string }>()
const hasChangedForm = (screen: string) => [...changedForms].some((form) => form.screen === screen)

/**
 * Hook for a form in an overlay or panel. Returns a function that closes the form, but asks for confirmation first if
 * there are unsaved changes. Use it for the close button; the phone's back button calls it, too. The user is also asked
 * before the whole screen closes.
 */
export function useConfirmedClose(isChanged: boolean, close: () => void) {
  const ask = useConfirmation(isChanged)
  const leave = async () => {
    if (!isChanged || (await ask(UNSAVED_CHANGES_QUESTION))) close()
  }
  useOverlayBackHandler(leave)

  const screen = useScreenKey()
  useEffect(() => {
    if (!isChanged) return
    const form = { screen }
    changedForms.add(form)
    return () => void changedForms.delete(form)
  }, [isChanged, screen])
  return leave
}

/** Returns whether the screen may close. */
export const confirmDiscardingForms = (screen: string) =>
  !hasChangedForm(screen) || askForConfirmation(UNSAVED_CHANGES_QUESTION)
