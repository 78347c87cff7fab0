import { errorHandle } from '@/core/errors/errorHandle'
import { storage } from '@/platform/storage'
import { appEventBus, appEvents } from './appEvents'
import { getNextSession, INITIAL_SESSION, type Session, type SessionEvent, type UserRecord } from './session'

const SESSION_KEY = 'client_info'

type UserListener = (now: Session, former: Session) => void

let session = INITIAL_SESSION
/** How many members have left since the app started: see `onUserLeave`. */
let leaveCount = 0
let restorePromise: Promise<void> | undefined
const leaveListeners = new Set<() => void>()
const userListeners: UserListener[] = []

/**
 * Calls the listener when a member leaves, i.e. logs out or is replaced by another member. All screens and overlays
 * close then, and the app starts again on the home page (see `AppView`). So pages only need this for data and tasks that
 * outlive them, such as shared lists and uploads. Returns the unsubscribe function.
 */
export function onUserLeave(listener: () => void) {
  leaveListeners.add(listener)
  return () => void leaveListeners.delete(listener)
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

/** The current session. Pages use `loginState` or `loginClientModel` instead. */
export const userState = {
  get: () => session,
  getLeaveCount: () => leaveCount,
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
   * Updates the session after an event. If its state or its user has changed, also stores the session and notifies all
   * listeners.
   */
  applyEvent(event: SessionEvent, record?: Partial<UserRecord> | null) {
    const former = session
    session = getNextSession(former, event, record)
    const { state, client, owner } = session
    if (state === former.state && owner === former.owner) return
    if (!userState.isSameUser(former.owner)) {
      leaveCount++
      for (const listener of [...leaveListeners]) listener()
    }
    appEventBus.trigger(appEvents.LOGIN_STATE_CHANGE, client)
    if (event !== 'read') storage.setItem(SESSION_KEY, JSON.stringify(client)).catch(errorHandle)
    for (const listener of userListeners) listener(session, former)
  },

  /** A response without a `clientId` means that nobody is logged in. */
  applyResponse(client?: Partial<UserRecord> | null) {
    userState.applyEvent(client?.clientId ? 'login' : 'refusal', client)
  },
}

/** Adds the id of the current user to a key, so that each user of this phone has their own data. */
export const addUserIdToKey = (name: string, { owner } = session) => `${owner} ${name}`
