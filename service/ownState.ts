import type { Member } from './records'
import type { State } from './state'

/**
 * State that belongs to one area. It is created when it is first asked for, and anew after a reset:
 *
 *     const shop = ownState(() => ({ orders: [] as Order[] }))
 *     shop(call).orders.unshift(order)
 */
export function ownState<Own>(create: (state: State) => Own) {
  return ({ state }: { state: State }) => {
    if (!state.own.has(create)) state.own.set(create, create(state))
    return state.own.get(create) as Own
  }
}

/**
 * The same with a record for each member, so that guests are sent to the login:
 *
 *     const wheel = memberState(() => ({ chances: 1 }))
 *     wheel(call).chances--
 */
export function memberState<Own>(create: (member: Member, state: State) => Own) {
  const records = ownState(() => new Map<number, Own>())
  return ({ state, member }: { state: State; member: Member }) => {
    const own = records({ state })
    if (!own.has(member.clientId)) own.set(member.clientId, create(member, state))
    return own.get(member.clientId) as Own
  }
}
