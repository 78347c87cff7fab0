import { type Immutable, toImmutable } from '@/core/util/immutable'

/** The user's record as the service sends it; pages add the members that they read. */
export interface SessionFields {
  /** 0 for a guest. Right after a login it may be all that is known. */
  clientId: number
  name?: string
  image?: string
  /** When the account was made: "yyyy-MM-dd hh:mm:ss". */
  createTime?: string
  phone?: string
  isMaster?: number
}
export type SessionClient = Immutable<SessionFields>

/** Who uses the app. The table in docs/architecture.md shows how that changes. */
export interface Session {
  /** `remembered`: the phone knows the member from an earlier run, and the service has not named them in this one. */
  state: 'unread' | 'guest' | 'remembered' | 'member' | 'ended'
  /** The user's record. It is a guest's unless a member is logged in. */
  client: SessionClient
  /** Whose things the app holds: the member's, also while their session has ended. 0 for nobody's. */
  owner: number
}

export type SessionEvent =
  /** The phone has told who used the app last. */
  | 'read'
  /** The user has logged in, or an answer names a member. */
  | 'login'
  /** The service wants a login, or an answer names nobody. */
  | 'refusal'
  /** A page has a fresher record of some member. */
  | 'record'
  | 'logout'
  /** The user has left the login page as it was. */
  | 'decline'

const GUEST: Session = { state: 'guest', client: toImmutable({ clientId: 0, name: '', image: '' }), owner: 0 }
export const UNREAD: Session = { ...GUEST, state: 'unread' }

/** The one way from one session to the next. */
export function nextSession(session: Session, event: SessionEvent, record?: Partial<SessionFields> | null): Session {
  const { state, client, owner } = session
  const clientId = Number(record?.clientId) || 0
  const isUser = clientId !== 0 && clientId === Number(client.get('clientId'))
  const begin = (next: Session['state']) => ({
    state: next,
    client: toImmutable(record) as SessionClient,
    owner: clientId,
  })
  const renew = () => ({ ...session, client: client.merge(toImmutable(record) as SessionClient) })

  switch (event) {
    case 'read':
      if (state !== 'unread') return session
      return clientId ? begin('remembered') : GUEST
    case 'login':
      return isUser && state === 'member' ? renew() : begin('member')
    case 'refusal':
      return owner ? { ...GUEST, state: 'ended', owner } : session
    case 'record':
      return isUser ? renew() : session
    case 'logout':
      return GUEST
    case 'decline':
      return state === 'ended' ? GUEST : session
  }
}

/** Whether the member has said goodbye. One whose session has ended, or who has made room for another, may come back. */
export const hasLoggedOut = (now: Session, former: Session) =>
  now.state === 'guest' && Number(former.client.get('clientId')) !== 0
