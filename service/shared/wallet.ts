import { Refusal } from '../call'
import { memberState } from '../ownState'
import { isNewcomer, type Member } from '../records'
import type { State } from '../state'
import { hoursAgo } from './time'

/** A line of a member's account: what came in, or went out when `amount` is negative. */
interface Entry {
  id: number
  amount: number
  description: string
  createTime: string
}

interface Owner {
  state: State
  member: Member
}

const opening = (amount: number, description: string) =>
  memberState((member): Entry[] =>
    isNewcomer(member) ? [] : [{ id: 1, amount, description, createTime: hoursAgo(24 * 7) }],
  )

const accounts = {
  /** Mulbo, which members earn here. */
  point: opening(1200, '新人礼包'),
  /** Vondi, with which they buy courses. */
  coin: opening(300, '充值'),
}

type Currency = keyof typeof accounts

/** All lines of an account, the latest first. */
export const entriesOf = (owner: Owner, currency: Currency) => accounts[currency](owner)

export const balance = (owner: Owner, currency: Currency) =>
  entriesOf(owner, currency).reduce((sum, { amount }) => sum + amount, 0)

/** All that has ever come in, whatever went out since. */
export const earnings = (owner: Owner, currency: Currency) =>
  entriesOf(owner, currency).reduce((sum, { amount }) => sum + Math.max(0, amount), 0)

export function earn(owner: Owner, currency: Currency, amount: number, description: string) {
  entriesOf(owner, currency).unshift({ id: owner.state.nextId++, amount, description, createTime: hoursAgo(0) })
}

/** Takes the price from the account, or refuses. */
export function spend(owner: Owner, currency: Currency, price: number, description: string) {
  if (balance(owner, currency) < price) throw new Refusal(currency === 'point' ? 'Mulbo不足' : 'Vondi不足')
  earn(owner, currency, -price, description)
}
