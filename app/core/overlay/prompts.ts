import { rootNavigator } from '@/core/navigation/rootNavigator'
import { onUserLeave } from '@/core/session/userState'
import type { OverlayElement, OverlayOptions } from './Dialog'
import { overlays } from './overlays'

interface Prompt {
  /** The key of the screen that it is for, or `null` for any. */
  screen: string | null
  /** Asked when its turn has come: by then there may be nothing to show any more. */
  draw(): OverlayElement | undefined
  options?: Pick<OverlayOptions, 'zIndex' | 'cantBackpress'>
}

/** By then a screen has slid in, and what the user's last tap opens is there. */
const PAUSE = 500

let waiting: Prompt[] = []
let timer: ReturnType<typeof setTimeout> | undefined
/** How many tasks keep the user busy. */
let tasks = 0

function openNext() {
  waiting = waiting.filter(({ screen }) => !screen || rootNavigator.isOpen(screen))
  if (tasks || overlays.isCovering()) return
  const next = waiting.find(({ screen }) => !screen || rootNavigator.isInFront(screen))
  if (!next) return
  waiting.splice(waiting.indexOf(next), 1)
  const view = next.draw()
  if (view) overlays.showView({ ...next.options, view, screen: next.screen })
  else openNext()
}

// The screens begin anew for the next user, and ask again.
onUserLeave(() => {
  waiting = []
})

/**
 * What opens by itself: ratings, updates, guides. They come one at a time, each only in front of the screen that it is
 * for and when nothing else lies above that. What a tap opens doesn't wait: `page.showView` shows it at once.
 */
export const prompts = {
  /** A controller gives its `__key`, a component takes `usePrompt`. */
  add(screen: string | undefined, draw: Prompt['draw'], options?: Prompt['options']) {
    if (!screen) return
    waiting.push({ screen, draw, options })
    prompts.proceed()
  },

  /** For what is about the user, wherever that is by then. */
  addAnywhere(draw: Prompt['draw']) {
    waiting.push({ screen: null, draw })
    prompts.proceed()
  },

  /** Nothing opens by itself until the task has ended, such as a payment in another app. */
  async waitFor<T>(task: Promise<T>) {
    tasks++
    try {
      return await task
    } finally {
      tasks--
      prompts.proceed()
    }
  },

  /** Something has opened or closed. */
  proceed() {
    clearTimeout(timer)
    if (waiting.length) timer = setTimeout(openNext, PAUSE)
  },
}
