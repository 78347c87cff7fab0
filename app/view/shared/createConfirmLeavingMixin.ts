import { useContext, useEffect } from 'react'
import { getPendingPictures } from '@/components/ui/pendingPictures'
import { confirmLeaving } from '@/core/dialog/confirmLeaving'
import { declareField } from '@/core/framework/createClass'
import { ControllerContext } from '@/core/framework/Views'
import { getPostDraft } from './postDraft'

interface PostedFormController {
  closePosted?: () => unknown
  isOnTop(): boolean
}

/**
 * Mixin for the controller of a form. Asks for confirmation before the screen closes and the user's input is lost:
 *
 *     uses: [createConfirmLeavingMixin('作品')]           // "The dish isn't published yet": for new posts
 *     uses: [createConfirmLeavingMixin('修改', '保存')]   // "The changes aren't saved yet": for existing content
 *
 * The form has to call `useReportUnsavedInput`, and the controller has to send the form through `post`, and close it
 * with `leaveAfterPost`. Also asks if pictures are still being uploaded.
 */
export const createConfirmLeavingMixin = (name: string, missingStep?: '保存' | '上传') => ({
  /** Whether the form contains input that would be lost if its screen closed now. */
  isChanged: false,
  isPosting: false,
  closePosted: declareField<PostedFormController['closePosted']>(),

  hasUnsent() {
    return this.isChanged || getPendingPictures(this).size > 0
  },
  canClose() {
    // Don't close the screen while the form is being posted: it closes by itself after that.
    if (this.isPosting) return false
    const leave = (isAllowed: boolean) => {
      if (isAllowed) getPostDraft(this).delete()
      return isAllowed
    }
    return this.hasUnsent() ? confirmLeaving(name, missingStep).then(leave) : leave(true)
  },

  /**
   * Call this with the promise of the request that posts the form. The screen can't close while the promise is pending.
   * If it resolves to a truthy value, the form is posted, and its draft is deleted.
   */
  async post<Result>(post: Promise<Result>) {
    this.isPosting = true
    try {
      const result = await post
      if (result) {
        this.isChanged = false
        getPostDraft(this).delete()
        getPendingPictures(this).removeAll()
      }
      return result
    } finally {
      this.isPosting = false
    }
  },

  /**
   * Calls `close`, which closes the posted form or replaces it with another page. If another screen is on top, e.g.
   * because the user has tapped a notification, waits until the user returns to the form.
   */
  async leaveAfterPost(this: PostedFormController, close: () => unknown) {
    this.closePosted = close
    if (this.isOnTop()) await close()
  },
  onResume(this: PostedFormController) {
    if (this.isOnTop()) this.closePosted?.()
  },
})

/**
 * Call this in the form. While `isChanged` is true, `createConfirmLeavingMixin` asks for confirmation before the screen
 * closes.
 */
export function useReportUnsavedInput(isChanged: boolean) {
  const controller = useContext(ControllerContext) as ReturnType<typeof createConfirmLeavingMixin>
  useEffect(() => {
    controller.isChanged = isChanged
  }, [controller, isChanged])
}
