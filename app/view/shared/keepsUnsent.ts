import { useContext, useEffect } from 'react'
import { confirmLeaving } from '@/core/dialog/confirmLeaving'
import { ControllerContext } from '@/core/framework/Views'

/**
 * For a controller with a form that is posted by `usePost`: `uses: [keepsUnsent('作品')]`, or that changes what stands
 * already: `uses: [keepsUnsent('修改', '保存')]`. One step back loses nothing. The post goes through `settle`, and the
 * form tells by `useUnsent` whether it holds anything.
 */
export const keepsUnsent = (name: string, deed?: '保存') => ({
  /** The form holds what nobody has posted. */
  isUnsent: false,
  isPosting: false,

  canClose() {
    if (!this.isUnsent) return true
    // Once it is posted the form leaves by itself.
    if (this.isPosting) return false
    return confirmLeaving(name, deed)
  },

  /** Waits for a post, which gives nothing or false when it was refused. */
  async settle<Result>(post: Promise<Result>) {
    this.isPosting = true
    try {
      const result = await post
      if (result) this.isUnsent = false
      return result
    } finally {
      this.isPosting = false
    }
  },
})

/** Tells the form's controller whether the user would lose something. */
export function useUnsent(isUnsent: boolean) {
  const controller = useContext(ControllerContext) as ReturnType<typeof keepsUnsent>
  useEffect(() => {
    controller.isUnsent = isUnsent
  }, [controller, isUnsent])
}
