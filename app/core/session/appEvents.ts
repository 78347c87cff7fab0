import type { SessionClient } from './session'

/** Names of the events that `appEventBus` sends, for parts of the app that can't import each other. */
export const appEvents = {
  /** The stored session has been read, or the user has logged in or out. */
  LOGIN_STATE_CHANGE: 'login_state_change',
  /** The user opened a course. */
  ENTER_LESSON: 'enter_lesson',
  /** The user published homework: photos of what they have baked for a course. */
  PUBLISH_LESSON_DISH: 'publish_lesson_dish',
  /** The user published a live lesson or a series of them. */
  PUBLISH_LIVE_LESSON: 'publish_live_lesson',
} as const

interface EventPayloads {
  login_state_change: [client: SessionClient]
  enter_lesson: []
  publish_lesson_dish: []
  publish_live_lesson: []
}

type Listener<Event extends keyof EventPayloads> = (...payload: EventPayloads[Event]) => void

const listeners = new Map<keyof EventPayloads, Set<Listener<never>>>()

export const appEventBus = {
  on<Event extends keyof EventPayloads>(event: Event, listener: Listener<Event>) {
    listeners.set(event, (listeners.get(event) ?? new Set()).add(listener))
  },
  off<Event extends keyof EventPayloads>(event: Event, listener: Listener<Event>) {
    listeners.get(event)?.delete(listener)
  },
  trigger<Event extends keyof EventPayloads>(event: Event, ...payload: EventPayloads[Event]) {
    for (const listener of [...(listeners.get(event) ?? [])]) (listener as Listener<Event>)(...payload)
  },
}
