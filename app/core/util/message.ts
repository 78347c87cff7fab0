import { toast } from '@/platform/toast'

/** Shows a toast. `after` is called immediately, not when the toast disappears. */
export function message(text?: string | null, after?: () => void) {
  if (!text) return
  toast.show(text)
  after?.()
}
