import { getNextSession, INITIAL_SESSION, type SessionEvent } from './session'

type EventWithRecord = [SessionEvent, object?]

const wheat = { clientId: 5, name: '小麦' }
const rye = { clientId: 6, name: '黑麦' }

const eventsByState = {
  unread: [],
  guest: [['read']],
  remembered: [['read', wheat]],
  member: [['login', wheat]],
  ended: [['login', wheat], ['refusal']],
} satisfies Record<string, EventWithRecord[]>

const testedEvents: Record<string, EventWithRecord> = {
  'the phone knows 5': ['read', wheat],
  'the phone knows nobody': ['read', {}],
  'login of 5': ['login', wheat],
  'login of 6': ['login', rye],
  'refusal, or an answer that names nobody': ['refusal'],
  'page has a record of 5': ['record', wheat],
  logout: ['logout'],
  'declined login': ['decline'],
}

/**
 * Each row has a state, and the states that follow it after each of the `testedEvents`, with the id of the session's
 * owner.
 */
test.each<[keyof typeof eventsByState, string]>([
  ['unread', 'remembered 5 | guest | member 5 | member 6 | unread | unread | guest | unread'],
  ['guest', 'guest | guest | member 5 | member 6 | guest | guest | guest | guest'],
  ['remembered', 'remembered 5 | remembered 5 | member 5 | member 6 | ended 5 | remembered 5 | guest | remembered 5'],
  ['member', 'member 5 | member 5 | member 5 | member 6 | ended 5 | member 5 | guest | member 5'],
  ['ended', 'ended 5 | ended 5 | member 5 | member 6 | ended 5 | ended 5 | guest | guest 5'],
])('the events lead from %s to %s', (from, expected) => {
  const session = (eventsByState[from] as EventWithRecord[]).reduce(
    (former, event) => getNextSession(former, ...event),
    INITIAL_SESSION,
  )
  const next = Object.values(testedEvents).map((event) => {
    const { state, owner, client } = getNextSession(session, ...event)
    expect(client.get('clientId')).toBe(['remembered', 'member'].includes(state) ? owner : 0)
    return owner ? `${state} ${owner}` : state
  })
  expect(next.join(' | ')).toBe(expected)
})

test('the first response after a start replaces the stored user record, later ones are merged into it', () => {
  const getClientAfter = (...events: EventWithRecord[]) =>
    events.reduce((session, event) => getNextSession(session, ...event), INITIAL_SESSION).client.toJS()
  const fresh = { clientId: 5, image: 'a.png' }
  const firstEvents: EventWithRecord[] = [
    ['read', wheat],
    ['login', fresh],
  ]
  expect(getClientAfter(...firstEvents)).toEqual({ clientId: 5, image: 'a.png' })
  expect(getClientAfter(...firstEvents, ['login', { clientId: 5, phone: '1' }], ['record', wheat])).toEqual({
    ...wheat,
    image: 'a.png',
    phone: '1',
  })
})
