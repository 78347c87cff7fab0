/*
 * Checks that `mergeHandlers` and `addSampleContents` throw when areas clash, and that a websocket
 * handler works through a built server. The first two tests pass their own lists of areas, while
 * the last changes the shared `serviceModules` array and then restores it.
 */
import { once } from 'node:events'
import type { Article } from './records'
import { buildServer } from './server'
import { addSampleContents, mergeHandlers, type ServiceModule } from './serviceModule'
import { serviceModules } from './serviceModules'
import { createContentFields } from './shared/contentFields'
import { createState } from './state'

test('throws at startup if two areas handle the same request', () => {
  // Goes last in the merged list, so the error shows that a real area already has this request.
  const area: ServiceModule = { handlers: [{ 'GET /recipe/get': () => null }] }
  expect(() => mergeHandlers([...serviceModules, area])).toThrow('GET /recipe/get has two handlers')
})

test.each([
  ['that is already in use', 1001],
  ["outside its area's range", 80_001],
])('throws at startup if sample content has an id %s', (_, contentId) => {
  const state = createState()
  const member = [...state.members.values()][0]
  const article: Article = {
    ...createContentFields({ state, member }, { title: '曲奇' }),
    contentId,
    type: 1,
    body: [],
  }
  // 1001 passes the range check and fails only because the new state already has content with that
  // id. 80_001 is above 1999, so it fails the range check first.
  const area: ServiceModule = { idRange: [1001, 1999], createContents: () => [article], handlers: [] }
  // Both errors start with this text.
  expect(() => addSampleContents(state, [area])).toThrow(`Content ${contentId}, "曲奇",`)
})

test('a websocket handler gets the fields of the request and the logged-in member', async () => {
  serviceModules.push({
    handlers: [],
    websocketHandlers: {
      '/test': (call, socket) =>
        socket.addEventListener('message', ({ data }) =>
          socket.send(`${call.visitor?.name} ${call.text('room')} ${data}`),
        ),
    },
  })
  const server = await buildServer({ webFolder: 'nowhere' })
  const { session } = (await server.inject({ method: 'POST', url: '/control', payload: { login: 12 } })).json()
  const socket = await server.injectWS('/api/test?room=7', { headers: { cookie: `panquo=${session}` } })
  socket.send('hi')
  const [message] = await once(socket, 'message')
  expect(String(message)).toBe('小麦的厨房 7 hi')
  serviceModules.pop()
})
