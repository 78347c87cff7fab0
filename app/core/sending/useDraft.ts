import { useEffect, useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { useScreenKey } from '@/core/navigation/useScreenKey'
import { hasLoggedOut } from '@/core/session/session'
import { onUserChange, userState } from '@/core/session/userState'
import { debounce } from '@/core/util/debounce'
import { storedJson } from '@/core/util/storedJson'
import { unsent } from './unsent'

const DRAFTS_KEY = 'pqo_drafts'
/** Who has stopped typing for so long finds it on the phone. */
const REST = 500

/** Given by what sends a draft: false when it has failed. What needs no answer of the service may give nothing. */
// biome-ignore lint/suspicious/noConfusingVoidType: it stands for a function without a result
export type Sent = boolean | void | Promise<boolean>

interface Draft {
  /** The member who has written it, 0 for a guest. */
  owner: number
  name: string
  value: unknown
  /** What of it the phone keeps, in case it ends the app. */
  kept?: unknown
  /** The key of the screen that has shown it last. */
  screen?: string
}

/** Of everybody who has used the phone, the newest first. */
let held: Draft[] = []
/** Until then nothing is written over what the phone has kept. */
let isRead = false
/** The drafts as the phone has them. */
let kept = held

/** What a member has written is theirs. But who steps back from the login page as a guest finds it where it was. */
const isShown = ({ owner, screen }: Draft) => {
  const user = userState.get().owner
  return owner === user || (!user && screen !== undefined && rootNavigator.isOpen(screen))
}
const find = (name: string) => held.find((draft) => draft.name === name && isShown(draft))

const keepNothing = () => undefined

/** Writes what has changed to the phone. */
function keep() {
  keepLater.cancel()
  if (!isRead || kept === held) return
  kept = held
  const drafts = held.flatMap(({ owner, name, kept: value }) => (value === undefined ? [] : { owner, name, value }))
  storedJson.set(DRAFTS_KEY, drafts)
}
const keepLater = debounce(keep, REST)
AppState.addEventListener('change', keep)

const listeners = new Set<() => void>()
function change(next: Draft[], keepNext: () => void = keep) {
  held = next
  keepNext()
  for (const listener of listeners) listener()
}
function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

unsent.add((screen) => held.some((draft) => draft.screen === screen && isShown(draft)))

onUserChange((now, former) => {
  const { owner } = now
  const left = hasLoggedOut(now, former) ? held.filter((draft) => draft.owner !== former.owner) : held
  for (const draft of left) {
    // Who writes as a guest and logs in then is the same person.
    draft.owner ||= owner
    const isInSight = draft.owner === owner || (!owner && rootNavigator.isInFront(draft.screen))
    if (!isInSight) draft.screen = undefined
  }
  change([...left])
})

/** What users have written and not sent yet, for models. A component has `useDraft`. */
export const drafts = {
  /** Reads what the phone has kept. What is written meanwhile is newer. */
  async restore() {
    const stored = await storedJson.get<Draft[]>(DRAFTS_KEY)
    isRead = true
    change([...held, ...(stored ?? []).map((draft) => ({ ...draft, kept: draft.value }))])
  },
  get: <Value>(name: string, initial: Value) => (find(name)?.value ?? initial) as Value,
  /** `toKept` gives what of it makes sense in another run of the app, if anything: see `isKept` of `useDraft`. */
  set<Value>(name: string, value: Value, toKept: (value: Value) => unknown = (all) => all) {
    const former = find(name)
    const { owner } = former ?? userState.get()
    const screen = former?.screen ?? rootNavigator.getFront()
    const draft = { owner, name, value, kept: toKept(value), screen }
    change([draft, ...held.filter((other) => other !== former)], keepLater)
  },
  forget(name: string) {
    if (find(name)) change(held.filter((draft) => draft.name !== name || !isShown(draft)))
  },
}

/**
 * What the user writes, which outlives its page or sheet, whatever closes that, and the run of the app. It is there
 * again until it is sent, given up, or its member logs out. The name tells what it is about: two records never share a
 * draft.
 *
 *     const [text, setText, draft] = useDraft(`answer ${questionId}`, '')
 *     const publish = () => draft.send((text) => action('addAnswer', text))
 *
 * All that show the same draft change together: who leaves while it is being sent, and comes back, sees it go. Codes,
 * and what makes sense in this run only, such as the address of a picked picture, are not `isKept` on the phone.
 */
export function useDraft<Value>(name: string, initial: Value, isKept = true) {
  const read = () => drafts.get(name, initial)
  const value = useSyncExternalStore(subscribe, read)
  const screen = useScreenKey()
  useEffect(() => {
    const draft = find(name)
    if (draft) draft.screen = screen
  })
  // Its page or sheet has closed.
  useEffect(() => keep, [])
  const write = (next: Value) => {
    if (next === initial) drafts.forget(name)
    else drafts.set(name, next, isKept ? undefined : keepNothing)
  }
  const draft = {
    /**
     * Gives the task what is written. Unless the task gives false or a promise of it, that is sent: the draft goes,
     * but for what the user has changed meanwhile. Gives whether all is sent, so that a sheet may close.
     */
    async send(task: (value: Value) => Sent) {
      const isSent = (await task(value)) !== false && read() === value
      if (isSent) drafts.forget(name)
      return isSent
    },
    giveUp: () => drafts.forget(name),
  }
  return [value, write, draft] as const
}
