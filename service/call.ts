import { randomUUID } from 'node:crypto'
import type { Page } from '@/components/content/contentItem'
import type { Fields } from './fields'
import type { Member } from './records'
import type { State } from './state'

/** A refusal, which reaches the app as the answer's message and code. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = 1,
  ) {
    super(message)
  }
}

/** Gives the `data` of an answer. */
export type Answer = (call: Call) => unknown

/** What the service answers, by "METHOD /path". */
export type Answers = Record<`${'GET' | 'POST'} /${string}`, Answer>

/** Something to tell the visitor beside the answer. */
export interface Notice {
  remindType: number
  text: string
}

/** One request of the app: what it asks for, who asks, and the state that it reads and changes. */
export class Call {
  /** A task notice that rides on the answer. */
  notice?: Notice

  constructor(
    readonly state: State,
    readonly fields: Fields,
    /** The visitor's cookie. */
    public session?: string,
  ) {}

  /** An argument as text; "" when it is absent. */
  text(name: string) {
    const value = this.fields[name]
    return typeof value === 'string' ? value : ''
  }

  /** An argument as a number; 0 when it is absent or none. */
  number(name: string) {
    return Number(this.text(name)) || 0
  }

  /** The texts of a list argument. */
  texts(name: string) {
    return Object.values(this.fields[name] ?? {}).filter((element) => typeof element === 'string')
  }

  /** The records of a list argument. */
  records(name: string) {
    return Object.values(this.fields[name] ?? {}).filter((element) => typeof element === 'object')
  }

  /** The part of a list that the app asks for: `pageIndex` is the number of rows it already holds. */
  page<Item, Row = Item>(items: Item[], toRow: (item: Item) => Row): Page<Row> {
    const start = this.number('pageIndex')
    return { count: items.length, data: items.slice(start, start + (this.number('pageSize') || 10)).map(toRow) }
  }

  /** Who asks, if anybody is logged in. */
  get visitor(): Member | undefined {
    return this.state.members.get(this.state.sessions.get(this.session ?? '') ?? 0)
  }

  /** Who asks, where a login is needed. */
  get member(): Member {
    this.requireLogin()
    return this.visitor as Member
  }

  /** Sends guests to the login page. */
  requireLogin() {
    if (!this.visitor) throw new Refusal('请先登录', 10001)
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
