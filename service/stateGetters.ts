import type { Member } from './records'
import type { State } from './state'

/**
 * Creates state that belongs to one area. Returns a function that returns the state, e.g. `getShop(call).orders`. It is
 * initialized on first use, and again after a reset.
 */
export function createStateGetter<Own>(create: (state: State) => Own) {
  return ({ state }: { state: State }) => {
    if (!state.moduleStates.has(create)) state.moduleStates.set(create, create(state))
    return state.moduleStates.get(create) as Own
  }
}

/**
 * Creates state that each member has separately. Returns a function that returns the state of the member who sent the
 * request, e.g. `getWheel(call).chances`. It throws for guests, so that the app opens the login page.
 */
export function createMemberStateGetter<Own>(create: (member: Member, state: State) => Own) {
  const records = createStateGetter(() => new Map<number, Own>())
  return ({ state, member }: { state: State; member: Member }) => {
    const own = records({ state })
    if (!own.has(member.clientId)) own.set(member.clientId, create(member, state))
    return own.get(member.clientId) as Own
  }
}
