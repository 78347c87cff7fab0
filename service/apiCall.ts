import { randomUUID } from 'node:crypto'
import type { PaginatedResponse } from '@/components/content/contentItem'
import type { RequestFields } from './fields'
import type { Member } from './records'
import type { State } from './state'

/** Thrown by request handlers to reject a request. The app gets the message and code in the response. */
export class RequestError extends Error {
  constructor(
    message: string,
    readonly code = 1,
  ) {
    super(message)
  }
}

/**
 * Returns the `data` of the response, which has the format `{ code, msg, data }`. To reject the request, it throws a
 * `RequestError`.
 */
export type RequestHandler = (call: ApiCall) => unknown

export type RequestHandlers = Record<`${'GET' | 'POST'} /${string}`, RequestHandler>

/**
 * A message that the app shows at the top of the screen when it gets the response, e.g. "You have earned 20 points".
 */
export interface Notice {
  remindType: number
  text: string
}

/** The argument of request handlers: the fields of the request, its user, and the data of the sample service. */
export class ApiCall {
  notice?: Notice

  constructor(
    readonly state: State,
    readonly fields: RequestFields,
    /** Session id from the request's cookie. Undefined for guests. */
    public session?: string,
  ) {}

  text(name: string) {
    const value = this.fields[name]
    return typeof value === 'string' ? value : ''
  }

  number(name: string) {
    return Number(this.text(name)) || 0
  }

  /** Returns the strings in a list field, e.g. in `image[0]=…&image[1]=…`. */
  texts(name: string) {
    return Object.values(this.fields[name] ?? {}).filter((element) => typeof element === 'string')
  }

  /** Returns the objects in a list field, e.g. in `step[0][text]=…&step[1][text]=…`. */
  records(name: string) {
    return Object.values(this.fields[name] ?? {}).filter((element) => typeof element === 'object')
  }

  /**
   * Returns the requested page of a list. The request field `pageIndex` isn't a page number, but the number of rows
   * that the app has already loaded.
   */
  paginate<Item, Row = Item>(items: Item[], toRow: (item: Item) => Row): PaginatedResponse<Row> {
    const start = this.number('pageIndex')
    return { count: items.length, data: items.slice(start, start + (this.number('pageSize') || 10)).map(toRow) }
  }

  /** The member who sent the request. Undefined if nobody is logged in. */
  get visitor(): Member | undefined {
    return this.state.members.get(this.state.sessions.get(this.session ?? '') ?? 0)
  }

  /** The member who sent the request. Throws if nobody is logged in, so that the app opens the login page. */
  get member(): Member {
    this.requireLogin()
    return this.visitor as Member
  }

  /** Throws if nobody is logged in, so that the app opens the login page. */
  requireLogin() {
    if (!this.visitor) throw new RequestError('请先登录', 10001)
  }

  logIn(member: Member) {
    this.logOut()
    this.session = randomUUID()
    this.state.sessions.set(this.session, member.clientId)
  }

  logOut() {
    this.state.sessions.delete(this.session ?? '')
    this.session = undefined
  }
}
