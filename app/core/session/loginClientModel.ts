import { analyseModule } from '@/core/errors/analyseModule'
import { errorHandle } from '@/core/errors/errorHandle'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { storage } from '@/platform/storage'
import { appEventBus, appEvents } from './appEvents'
import { userState } from './userState'

const SESSION_KEY = 'client_info'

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

const GUEST: SessionClient = toImmutable({ clientId: 0, name: '', image: '' })

let session = GUEST
/** Whose things the app holds: the user's, or those of a member whose session has expired. 0 for nobody's. */
let owner = 0
let isReplacedInThisRun = false
let restored: Promise<void> | undefined

async function restore() {
  const text = await storage.getItem(SESSION_KEY).catch(() => null)
  if (!text) return
  try {
    const client: SessionFields | null = JSON.parse(text)
    if (!client?.clientId) return
    session = toImmutable(client)
    owner = Number(client.clientId) || 0
    if (owner) analyseModule.setUserId(String(client.clientId))
  } catch (error) {
    errorHandle(error, 'error')
  }
}

async function store() {
  try {
    await storage.setItem(SESSION_KEY, JSON.stringify(session))
  } catch (error) {
    errorHandle(error, 'error')
  }
}

const announce = () => appEventBus.trigger(appEvents.LOGIN_STATE_CHANGE, session)

/** The logged-in user. All instances share one session, which outlives the run of the app. */
export const loginClientModel = Models.createClass({
  get: () => session,

  /** Whether that is who is logged in. The service writes some ids as texts. */
  isUser: (clientId?: number | string) => Boolean(clientId) && Number(clientId) === Number(session.get('clientId')),

  /** Settles when the stored session has been read: until then everybody is a guest. */
  getInitPromise() {
    if (!restored) {
      restored = restore()
      restored.then(announce)
    }
    return restored
  },

  /**
   * Takes the user's record from the service; without one the user is logged out.
   * A record of the same user only refreshes the session, but the first one of each run is always stored and told.
   */
  set(client?: Partial<SessionFields> | null) {
    const formerId = session.get('clientId')
    const isSameUser = String(client?.clientId) === String(formerId)
    if (client && isSameUser && isReplacedInThisRun) {
      session = session.merge(toImmutable(client)) as SessionClient
      return
    }
    session = client?.clientId == null ? GUEST : toImmutable(client as SessionFields)
    isReplacedInThisRun = true
    const clientId = session.get('clientId')
    if (owner && owner !== Number(clientId)) userState.leave()
    owner = Number(clientId) || 0
    announce()
    store()
    if (owner) analyseModule.setUserId(String(clientId))
    userState.change(session, formerId)
  },

  /**
   * Takes what the service tells of who is logged in. A user whom it has forgotten may come back: what is theirs stays
   * until somebody else logs in, or `set(null)` tells that nobody does.
   */
  refresh(client?: Partial<SessionFields> | null) {
    if (!owner || Number(client?.clientId)) return this.set(client)
    if (this.hasExpired()) return
    const absent = owner
    owner = 0
    this.set(null)
    owner = absent
  },
  /** The session has ended, and nobody has logged in or declined to since. */
  hasExpired: () => owner !== 0 && !Number(session.get('clientId')),

  /** Asks the service, which takes whom it has forgotten for a stranger. */
  async isForgotten() {
    if (Number(session.get('clientId'))) await this.fetch()
    return this.hasExpired()
  },

  async fetch(callback?: (client?: SessionFields) => void) {
    await this.getInitPromise()
    const asker = session.get('clientId')
    const { code, data } = await http.get<SessionFields>('/login/islogin')
    // Somebody may have logged in while the answer was on its way.
    if (code === 0 && session.get('clientId') === asker) this.refresh(data)
    callback?.(data)
  },
})
export type loginClientModel = InstanceType<typeof loginClientModel>
