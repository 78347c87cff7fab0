import { getNextSession, type SessionEvent, UNREAD_SESSION } from './session'

type Happening = [SessionEvent, object?]

const wheat = { clientId: 5, name: '小麦' }
const rye = { clientId: 6, name: '黑麦' }

/** The events that lead to each state. */
const pasts = {
  unread: [],
  guest: [['read']],
  remembered: [['read', wheat]],
  member: [['login', wheat]],
  ended: [['login', wheat], ['refusal']],
} satisfies Record<string, Happening[]>

const happenings: Record<string, Happening> = {
  'the phone knows 5': ['read', wheat],
  'the phone knows nobody': ['read', {}],
  'login of 5': ['login', wheat],
  'login of 6': ['login', rye],
  'refusal, or an answer that names nobody': ['refusal'],
  'page has a record of 5': ['record', wheat],
  logout: ['logout'],
  'declined login': ['decline'],
}

/** The session's state and owner after each of the events above, in the same order. */
test.each<[keyof typeof pasts, string]>([
  ['unread', 'remembered 5 | guest | member 5 | member 6 | unread | unread | guest | unread'],
  ['guest', 'guest | guest | member 5 | member 6 | guest | guest | guest | guest'],
  ['remembered', 'remembered 5 | remembered 5 | member 5 | member 6 | ended 5 | remembered 5 | guest | remembered 5'],
  ['member', 'member 5 | member 5 | member 5 | member 6 | ended 5 | member 5 | guest | member 5'],
  ['ended', 'ended 5 | ended 5 | member 5 | member 6 | ended 5 | ended 5 | guest | guest'],
])('the events lead from %s to %s', (from, expected) => {
  const session = (pasts[from] as Happening[]).reduce(
    (former, happening) => getNextSession(former, ...happening),
    UNREAD_SESSION,
  )
  const next = Object.values(happenings).map((happening) => {
    const { state, owner, client } = getNextSession(session, ...happening)
    expect(client.get('clientId')).toBe(['remembered', 'member'].includes(state) ? owner : 0)
    return owner ? `${state} ${owner}` : state
  })
  expect(next.join(' | ')).toBe(expected)
})

test('the first response after a start replaces the stored user record, later ones are merged into it', () => {
  const happen = (...happenings: Happening[]) =>
    happenings.reduce((session, happening) => getNextSession(session, ...happening), UNREAD_SESSION).client.toJS()
  const fresh = { clientId: '5', image: 'a.png' }
  const begun: Happening[] = [
    ['read', wheat],
    ['login', fresh],
  ]
  expect(happen(...begun)).toEqual(fresh)
  expect(happen(...begun, ['login', { clientId: 5, phone: '1' }], ['record', wheat])).toEqual({
    ...wheat,
    image: 'a.png',
    phone: '1',
  })
})
