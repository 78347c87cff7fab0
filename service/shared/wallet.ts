import { RequestError } from '../apiCall'
import { isNewMember, type Member } from '../records'
import type { State } from '../state'
import { createMemberStateGetter } from '../stateGetters'
import { formatHoursAgo } from './time'

/** A change of a member's points or coins. `amount` is negative for expenses. */
interface Transaction {
  id: number
  amount: number
  description: string
  createTime: string
}

interface AccountOwner {
  state: State
  member: Member
}

const createTransactionGetter = (getAmount: (member: Member) => number, description: string) =>
  createMemberStateGetter((member): Transaction[] =>
    isNewMember(member) ? [] : [{ id: 1, amount: getAmount(member), description, createTime: formatHoursAgo(24 * 7) }],
  )

const transactionGetters = {
  /** Mulbo, the points that members earn in the app. Experts have earned the most. */
  point: createTransactionGetter(
    ({ isMaster, clientId }) => (isMaster ? 880 : 100) * clientId + 100,
    '往期签到和任务奖励',
  ),
  /** Vondi, the coins for buying courses. */
  coin: createTransactionGetter(() => 300, '充值'),
}

type Currency = keyof typeof transactionGetters

/** All transactions of an account, newest first. */
export const getTransactions = (owner: AccountOwner, currency: Currency) => transactionGetters[currency](owner)

export const getBalance = (owner: AccountOwner, currency: Currency) =>
  getTransactions(owner, currency).reduce((sum, { amount }) => sum + amount, 0)

export const getTotalEarnings = (owner: AccountOwner, currency: Currency) =>
  getTransactions(owner, currency).reduce((sum, { amount }) => sum + Math.max(0, amount), 0)

export function earn(owner: AccountOwner, currency: Currency, amount: number, description: string) {
  getTransactions(owner, currency).unshift({
    id: owner.state.nextId++,
    amount,
    description,
    createTime: formatHoursAgo(0),
  })
}

export function spend(owner: AccountOwner, currency: Currency, price: number, description: string) {
  if (getBalance(owner, currency) < price) throw new RequestError(currency === 'point' ? 'Mulbo不足' : 'Vondi不足')
  earn(owner, currency, -price, description)
}
