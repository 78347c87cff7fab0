import type { SessionClient } from './loginClientModel'

type UserListener = (client: SessionClient, formerId: number) => void

const emptiers = new Set<() => void>()
const userListeners: UserListener[] = []

/**
 * Registers how to empty what belongs to a user and outlives a page: lists, counts, drafts, balances.
 * Called when a logged-in user leaves, before anybody hears of the next one. Public content stays.
 * Gives a function that ends this, for a page that closes.
 */
export function onUserLeave(empty: () => void) {
  emptiers.add(empty)
  return () => void emptiers.delete(empty)
}

/** Registers who hears of every new session; `formerId` is 0 when nobody was logged in. */
export function onUserChange(listener: UserListener) {
  userListeners.push(listener)
}

/** For the session only. */
export const userState = {
  leave() {
    for (const empty of emptiers) empty()
  },
  change(client: SessionClient, formerId: number) {
    for (const listener of userListeners) listener(client, formerId)
  },
}
