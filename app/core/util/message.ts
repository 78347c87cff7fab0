import { toast } from '@/platform/toast'

/** Tells the user something in passing. `after` runs at once, not when the text has gone. */
export function message(text?: string | null, after?: () => void) {
  if (!text) return
  toast.show(text)
  after?.()
}
