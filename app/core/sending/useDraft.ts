import { useEffect, useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { onUserChange, userState } from '@/core/session/userState'
import { debounce } from '@/core/util/debounce'
import { jsonStorage } from '@/core/util/jsonStorage'
import { useStableCallback } from '@/core/util/useStableCallback'
import { storage } from '@/platform/storage'

const DRAFTS_KEY = 'pqo_drafts'
/** A draft is stored on the phone when the user hasn't typed for this time, in ms. */
const SAVE_DELAY_MS = 500
/**
 * Maximum number of characters in all stored drafts together. Android can store more than 2 MB, but not read it again:
 * all drafts would be lost. A Chinese character takes three bytes.
 */
const MAX_TOTAL_LENGTH = 600_000

/**
 * Result of a function that sends a draft: false after a failure. The function may return nothing if it doesn't wait
 * for the response.
 */
// biome-ignore lint/suspicious/noConfusingVoidType: it stands for a function without a result
export type SendResult = boolean | void | Promise<boolean>

interface Draft {
  /** Id of the user who has written the draft, or 0 for a guest. */
  owner: number
  name: string
  value: unknown
  /** False if the draft must not be stored on the phone. */
  isStored?: boolean
}

/** Drafts of all users of this phone, newest first. */
let allDrafts: Draft[] = []
let restorePromise: Promise<void> | undefined
/** Whether the stored drafts have been read. Until then, no drafts are stored: they would overwrite the old ones. */
let hasRestoredDrafts = false
/** Value of `allDrafts` when the drafts were last stored on the phone. Unchanged drafts aren't stored again. */
let lastStoredDrafts = allDrafts

const belongsToUser = ({ owner }: Draft) => owner === userState.get().owner
const findDraft = (name: string) => allDrafts.find((draft) => draft.name === name && belongsToUser(draft))

/** Leaves out pictures that aren't uploaded yet: their files may not exist after a restart of the app. */
const omitLocalPictures = (_: string, value: unknown) =>
  Array.isArray(value) ? value.filter((item) => !item?.localUri || item.url) : value

/** If there isn't enough space for all drafts, stores the newest ones. */
function storeDrafts() {
  storeDraftsLater.cancel()
  if (!hasRestoredDrafts || lastStoredDrafts === allDrafts) return
  lastStoredDrafts = allDrafts
  let length = 0
  const texts = allDrafts.flatMap(({ owner, name, value, isStored }) => {
    if (isStored === false) return []
    const text = JSON.stringify({ owner, name, value }, omitLocalPictures)
    if (length + text.length > MAX_TOTAL_LENGTH) return []
    length += text.length
    return text
  })
  storage.setItem(DRAFTS_KEY, `[${texts}]`).catch(console.warn)
}
const storeDraftsLater = debounce(storeDrafts, SAVE_DELAY_MS)
AppState.addEventListener('change', storeDrafts)

const listeners = new Set<() => void>()
function setDrafts(next: Draft[], keepNext: () => void = storeDrafts) {
  allDrafts = next
  keepNext()
  for (const listener of listeners) listener()
}
function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

// A guest who logs in keeps their drafts.
onUserChange(({ owner }) => setDrafts(allDrafts.map((draft) => ({ ...draft, owner: draft.owner || owner }))))

/** Drafts written in the meantime take precedence over the stored ones. */
async function readStoredDrafts() {
  const stored = await jsonStorage.get<Draft[]>(DRAFTS_KEY)
  hasRestoredDrafts = true
  setDrafts([...allDrafts, ...(stored ?? [])])
}

/** Texts and forms that the current user hasn't sent yet, by name. Models use this; components use `useDraft`. */
export const drafts = {
  /** Resolves once the drafts stored on the phone have been read. */
  restore() {
    restorePromise ??= readStoredDrafts()
    return restorePromise
  },
  get: <Value>(name: string, initial: Value) => (findDraft(name)?.value ?? initial) as Value,
  set(name: string, value: unknown, isStored = true) {
    const former = findDraft(name)
    const draft = { owner: userState.get().owner, name, value, isStored }
    setDrafts([draft, ...allDrafts.filter((other) => other !== former)], storeDraftsLater)
  },
  discard(name: string) {
    if (findDraft(name)) setDrafts(allDrafts.filter((draft) => draft.name !== name || !belongsToUser(draft)))
  },
  /** Discards all drafts of a user who has deleted their account. */
  discardAll: (owner: number) => setDrafts(allDrafts.filter((draft) => draft.owner !== owner)),
}

/**
 * Like `useState`, for something that the user writes. The value is still there when the page or sheet opens again,
 * even after a restart of the app or a logout, until it's sent or discarded. Only the user who wrote it sees it. `name`
 * identifies the draft, and contains the id of the record that it's about:
 *
 *     const [text, setText, draft] = useDraft(`answer ${questionId}`, '')
 *     const publish = () => draft.send((text) => action('addAnswer', text))
 *
 * All components with the same draft update together, e.g. when it has been sent. Set `isStored` to false for values
 * that must not be stored on the phone, such as SMS codes. Pictures in arrays are only stored once they're uploaded.
 */
export function useDraft<Value>(name: string, initial: Value, isStored = true) {
  const read = () => drafts.get(name, initial)
  const value = useSyncExternalStore(subscribe, read)
  // Store the draft as soon as the component unmounts, without waiting for the debounce.
  useEffect(() => storeDrafts, [])
  const write = useStableCallback((next: Value | ((latest: Value) => Value)) => {
    const changed = next instanceof Function ? next(read()) : next
    if (changed === initial) drafts.discard(name)
    else drafts.set(name, changed, isStored)
  })
  const draft = {
    /**
     * Calls `task` with the draft, and discards the draft unless `task` returns false. If the user has edited the draft
     * meanwhile, it's kept. Resolves to true if the draft was discarded, so that its sheet can close.
     */
    async send(task: (value: Value) => SendResult) {
      const isSent = (await task(value)) !== false && read() === value
      if (isSent) drafts.discard(name)
      return isSent
    },
    discard: () => drafts.discard(name),
  }
  return [value, write, draft] as const
}
