import { errorHandle } from '@/core/errors/errorHandle'
import { storage } from '@/platform/storage'
import { appEventBus, appEvents } from './appEvents'
import { getNextSession, INITIAL_SESSION, type Session, type SessionEvent, type UserRecord } from './session'

const SESSION_KEY = 'client_info'

interface UserDataCleanup {
  /** Id of the member whose data `leave` clears, or 0 if only guests have created data. */
  owner: number
  leave(): void
  stays?(): boolean
}
type UserListener = (now: Session, former: Session) => void

let session = INITIAL_SESSION
/**
 * How often a session has ended. If this number has changed since a request was sent, the response says nothing about
 * the current session.
 */
let sessionEndCount = 0
let restorePromise: Promise<void> | undefined
const userDataCleanups = new Set<UserDataCleanup>()
const userListeners: UserListener[] = []

/**
 * Registers a callback that clears data of the user, such as lists, counts and balances. Only needed for data that
 * stays in memory after its page has closed.
 * `clearData` is called when a member logs out, is replaced by another member, or declines to log in again after the
 * session has expired. It runs before the listeners of `onUserChange`.
 * `shouldKeepData` can return true to keep the data for now, in case the same member logs in again.
 * Returns the unsubscribe function.
 */
export function onUserLeave(clearData: () => void, shouldKeepData?: () => boolean) {
  const cleanup = { owner: session.owner, leave: clearData, stays: shouldKeepData }
  userDataCleanups.add(cleanup)
  return () => void userDataCleanups.delete(cleanup)
}

/** Registers a listener for logins, logouts and all other changes of the session's `state`. */
export function onUserChange(listener: UserListener) {
  userListeners.push(listener)
}

async function restoreSession() {
  let client: UserRecord | null = null
  try {
    client = JSON.parse((await storage.getItem(SESSION_KEY).catch(() => null)) || 'null')
  } catch (error) {
    errorHandle(error, 'error')
  }
  userState.applyEvent('read', client)
}

/** The current session. Pages use `loginClientModel` instead. */
export const userState = {
  get: () => session,
  getSessionEndCount: () => sessionEndCount,
  /**
   * Whether the user is still the same as when `owner` was read from the session. A guest (0) who has logged in since
   * counts as the same user.
   */
  isSameUser: (owner: number) => !owner || owner === session.owner,

  /** Resolves once the stored session has been read. Until then the user counts as a guest. */
  restore() {
    restorePromise ??= restoreSession()
    return restorePromise
  },

  /**
   * Updates the session after an event. If its state or its user has changed, also stores the session, clears the
   * former user's data and notifies all listeners.
   */
  applyEvent(event: SessionEvent, record?: Partial<UserRecord> | null) {
    const former = session
    session = getNextSession(former, event, record)
    const { state, client, owner } = session
    if (state === former.state && owner === former.owner) return
    if (state !== 'member') sessionEndCount++
    for (const cleanup of userDataCleanups) {
      const hasOwnerLeft = cleanup.owner !== 0 && cleanup.owner !== owner
      if (hasOwnerLeft && cleanup.stays?.()) continue
      if (hasOwnerLeft) cleanup.leave()
      cleanup.owner = owner
    }
    appEventBus.trigger(appEvents.LOGIN_STATE_CHANGE, client)
    if (event !== 'read') storage.setItem(SESSION_KEY, JSON.stringify(client)).catch(errorHandle)
    for (const listener of userListeners) listener(session, former)
  },

  /** A response without a `clientId` means that nobody is logged in. */
  applyResponse(client?: Partial<UserRecord> | null) {
    userState.applyEvent(Number(client?.clientId) ? 'login' : 'refusal', client)
  },
}

/** Adds the id of the current user to a key, so that each user of this phone has their own data. */
export const addUserIdToKey = (name: string, { owner } = session) => `${owner} ${name}`
