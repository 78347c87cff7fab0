import { errorHandle } from '@/core/errors/errorHandle'
import { storage } from '@/platform/storage'
import { appEventBus, appEvents } from './appEvents'
import { nextSession, type Session, type SessionEvent, type SessionFields, UNREAD } from './session'

const SESSION_KEY = 'client_info'

interface Belonging {
  /** The member who has used it last; 0 as long as it was guests only. */
  owner: number
  leave(): void
  stays?(): boolean
}
type UserListener = (now: Session, former: Session) => void

let session = UNREAD
/** How often a session has ended: what was asked for before that can't tell that the present one has. */
let ends = 0
let restored: Promise<void> | undefined
const belongings = new Set<Belonging>()
const userListeners: UserListener[] = []

/**
 * Registers how to empty what belongs to a user and outlives a page: lists, counts, balances. Called when a member
 * leaves it to another one or to a guest, before anybody hears of them. Public content stays. What `stays` waits for
 * its member until somebody else logs in. Gives a function that ends this, for a page that closes.
 */
export function onUserLeave(leave: () => void, stays?: () => boolean) {
  const belonging = { owner: session.owner, leave, stays }
  belongings.add(belonging)
  return () => void belongings.delete(belonging)
}

/** Registers who hears of every step from one session to the next. */
export function onUserChange(listener: UserListener) {
  userListeners.push(listener)
}

async function restore() {
  let client: SessionFields | null = null
  try {
    client = JSON.parse((await storage.getItem(SESSION_KEY).catch(() => null)) || 'null')
  } catch (error) {
    errorHandle(error, 'error')
  }
  userState.tell('read', client)
}

/** The session, for the core: pages have `loginClientModel`. */
export const userState = {
  get: () => session,
  getEnds: () => ends,
  /** Whether the one who was the `owner` still uses the app. A guest who has logged in is the same person. */
  isHere: (owner: number) => !owner || owner === session.owner,

  /** Settles when the stored session has been read: until then everybody is a guest. */
  restore() {
    restored ??= restore()
    return restored
  },

  /** What has happened. A step is told to everybody whom it concerns; a fresher record of the same user is none. */
  tell(event: SessionEvent, record?: Partial<SessionFields> | null) {
    const former = session
    session = nextSession(former, event, record)
    const { state, client, owner } = session
    if (state === former.state && owner === former.owner) return
    if (state !== 'member') ends++
    for (const belonging of belongings) {
      const isLeft = belonging.owner !== 0 && belonging.owner !== owner
      if (isLeft && belonging.stays?.()) continue
      if (isLeft) belonging.leave()
      belonging.owner = owner
    }
    appEventBus.trigger(appEvents.LOGIN_STATE_CHANGE, client)
    if (event !== 'read') storage.setItem(SESSION_KEY, JSON.stringify(client)).catch(errorHandle)
    for (const listener of userListeners) listener(session, former)
  },

  /** An answer of the service names who uses the app, or nobody. */
  tellAnswer(client?: Partial<SessionFields> | null) {
    userState.tell(Number(client?.clientId) ? 'login' : 'refusal', client)
  },
}

/** Names something of the user, apart from what others have on this phone. */
export const toOwn = (name: string, { owner } = session) => `${owner} ${name}`
