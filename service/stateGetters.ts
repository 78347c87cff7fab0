import type { Member } from './records'
import type { State } from './state'

/**
 * Returns a getter for data that only one area uses, e.g. `getAppeals(call)`. `create` is called on first use, and
 * again after a reset of the sample service.
 */
export function createStateGetter<Own>(create: (state: State) => Own) {
  return ({ state }: { state: State }) => {
    if (!state.moduleStates.has(create)) state.moduleStates.set(create, create(state))
    return state.moduleStates.get(create) as Own
  }
}

/**
 * Returns a getter for data that each member has separately, e.g. `getOrders(call)` for the orders of the member who
 * sent the request. For guests the getter throws, so that the app opens the login page.
 */
export function createMemberStateGetter<Own>(create: (member: Member, state: State) => Own) {
  const records = createStateGetter(() => new Map<number, Own>())
  return ({ state, member }: { state: State; member: Member }) => {
    const own = records({ state })
    if (!own.has(member.clientId)) own.set(member.clientId, create(member, state))
    return own.get(member.clientId) as Own
  }
}
