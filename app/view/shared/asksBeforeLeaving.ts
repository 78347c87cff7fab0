import { useContext, useEffect } from 'react'
import { pendingPictures } from '@/components/ui/pendingPictures'
import { confirmLeaving } from '@/core/dialog/confirmLeaving'
import { ControllerContext } from '@/core/framework/Views'
import { writtenOn } from './written'

/**
 * For a controller with a form that is posted by `usePost`: `uses: [asksBeforeLeaving('作品')]`, or that changes what
 * stands already: `uses: [asksBeforeLeaving('修改', '保存')]`. One step back loses nothing. The form tells by `useChanged`
 * whether it holds anything, and the controller sends it through `post`. Of pictures on their way this knows by itself.
 */
export const asksBeforeLeaving = (name: string, deed?: '保存' | '上传') => ({
  /** The form holds what the user would lose. */
  isChanged: false,
  isPosting: false,

  hasUnsent() {
    return this.isChanged || pendingPictures(this).size > 0
  },
  canClose() {
    // Once it is posted the form leaves by itself.
    if (this.isPosting) return false
    const leave = (isAllowed: boolean) => {
      if (isAllowed) writtenOn(this).end()
      return isAllowed
    }
    return this.hasUnsent() ? confirmLeaving(name, deed).then(leave) : leave(true)
  },

  /** Waits for a post, which gives nothing or false when it was refused. */
  async post<Result>(post: Promise<Result>) {
    this.isPosting = true
    try {
      const result = await post
      if (result) {
        this.isChanged = false
        writtenOn(this).end()
        pendingPictures(this).giveUp()
      }
      return result
    } finally {
      this.isPosting = false
    }
  },
})

/** Tells the form's controller whether the user would lose something. */
export function useChanged(isChanged: boolean) {
  const controller = useContext(ControllerContext) as ReturnType<typeof asksBeforeLeaving>
  useEffect(() => {
    controller.isChanged = isChanged
  }, [controller, isChanged])
}
