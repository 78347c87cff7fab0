import { rootNavigator } from '@/core/navigation/rootNavigator'
import type { OverlayElement, OverlayOptions } from './Dialog'
import { overlays } from './overlays'

interface Prompt {
  /** Key of the screen on which the prompt may open, or `null` for any screen. */
  screen: string | null
  /** Called when the prompt is about to open. Returns undefined if the prompt is no longer needed. */
  render(): OverlayElement | undefined
  options?: Pick<OverlayOptions, 'zIndex' | 'cantBackpress'>
}

/**
 * Delay before the next prompt opens, in ms. It gives screen transitions time to end, and an overlay that the user has
 * just opened time to appear.
 */
const PROMPT_DELAY_MS = 500

let queuedPrompts: Prompt[] = []
let timer: ReturnType<typeof setTimeout> | undefined
/** Number of pending tasks, such as a payment, during which no prompt may open. */
let blockingTaskCount = 0

function openNextPrompt() {
  queuedPrompts = queuedPrompts.filter(({ screen }) => !screen || rootNavigator.isOpen(screen))
  if (blockingTaskCount || overlays.isScreenCovered()) return
  const next = queuedPrompts.find(({ screen }) => !screen || rootNavigator.isFocused(screen))
  if (!next) return
  queuedPrompts.splice(queuedPrompts.indexOf(next), 1)
  const view = next.render()
  if (view) overlays.showView({ ...next.options, view, screen: next.screen })
  else openNextPrompt()
}

/**
 * Queue for overlays that open without a tap, such as ratings, updates and guides. They open one at a time, each only
 * while its screen is focused and no other overlay covers it. Overlays that the user opens don't belong here:
 * `page.showView` shows them immediately.
 */
export const promptQueue = {
  /**
   * `screen` is the key of the screen on which the prompt may open. Controllers pass their `__key`; components call
   * `useQueuePrompt` instead.
   */
  add(screen: string | undefined, renderPrompt: Prompt['render'], options?: Prompt['options']) {
    if (!screen) return
    queuedPrompts.push({ screen, render: renderPrompt, options })
    promptQueue.scheduleNext()
  },

  addForAnyScreen(renderPrompt: Prompt['render']) {
    queuedPrompts.push({ screen: null, render: renderPrompt })
    promptQueue.scheduleNext()
  },

  /** Opens no prompts while the task is pending, e.g. during a payment in another app. */
  async pauseDuring<T>(task: Promise<T>) {
    blockingTaskCount++
    try {
      return await task
    } finally {
      blockingTaskCount--
      promptQueue.scheduleNext()
    }
  },

  /** Called when an overlay has opened or closed, and after each navigation. */
  scheduleNext() {
    clearTimeout(timer)
    if (queuedPrompts.length) timer = setTimeout(openNextPrompt, PROMPT_DELAY_MS)
  },
}
