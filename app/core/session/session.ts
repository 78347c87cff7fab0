import { type Immutable, toImmutable } from '@/core/util/immutable'

/** The logged-in user's record, as the server sends it. */
export interface UserRecord {
  /** 0 for a guest. Right after a login it may be the only field. */
  clientId: number
  name?: string
  image?: string
  /** When the account was created, e.g. "2024-03-05 20:00:00". */
  createTime?: string
  phone?: string
  isMaster?: number
}
export type SessionClient = Immutable<UserRecord>

/** Who is logged in, if anybody. `docs/architecture.md` has a table that shows how events change the `state`. */
export interface Session {
  /**
   * - `unread`: the stored session hasn't been read yet.
   * - `remembered`: the stored session is that of a member, but the server hasn't confirmed it since the app started.
   * - `ended`: the session of a member has expired. They may log in again.
   */
  state: 'unread' | 'guest' | 'remembered' | 'member' | 'ended'
  /** A guest's record if the state is `unread`, `guest` or `ended`. */
  client: SessionClient
  /**
   * Id of the member whose data is in the app, or 0 if there is none. Stays the same when the session expires, also if
   * the member continues as a guest, as they may log in again.
   */
  owner: number
}

export type SessionEvent =
  /** The stored session has been read. */
  | 'read'
  /** The user has logged in, or a response contains a member's user record. */
  | 'login'
  /** The server requires a login, or a response says that nobody is logged in. */
  | 'refusal'
  /** A page has loaded a newer record of some member, who may not be the user. */
  | 'record'
  | 'logout'
  /** The session has expired, and the user has closed the login page without logging in. */
  | 'decline'

const GUEST_SESSION: Session = { state: 'guest', client: toImmutable({ clientId: 0, name: '', image: '' }), owner: 0 }
export const INITIAL_SESSION: Session = { ...GUEST_SESSION, state: 'unread' }

/**
 * Returns the session after an event. Changes nothing itself: `userState.applyEvent` stores the new session and
 * notifies the listeners.
 */
export function getNextSession(session: Session, event: SessionEvent, record?: Partial<UserRecord> | null): Session {
  const { state, client, owner } = session
  const clientId = record?.clientId ?? 0
  const isUser = clientId !== 0 && clientId === client.get('clientId')
  const user = toImmutable({ ...record, clientId }) as SessionClient
  const createSession = (next: Session['state']) => ({ state: next, client: user, owner: clientId })
  const mergeRecord = () => ({ ...session, client: client.merge(user) })

  switch (event) {
    case 'read':
      if (state !== 'unread') return session
      return clientId ? createSession('remembered') : GUEST_SESSION
    case 'login':
      return isUser && state === 'member' ? mergeRecord() : createSession('member')
    case 'refusal':
      return client.get('clientId') ? { ...GUEST_SESSION, state: 'ended', owner } : session
    case 'record':
      return isUser ? mergeRecord() : session
    case 'logout':
      return GUEST_SESSION
    case 'decline':
      return state === 'ended' ? { ...GUEST_SESSION, owner } : session
  }
}
