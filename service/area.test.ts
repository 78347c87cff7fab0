import { once } from 'node:events'
import { type Area, addContents, joinAnswers } from './area'
import { areas } from './areas'
import type { Article } from './records'
import { buildServer } from './server'
import { newPost } from './shared/post'
import { createState } from './state'

test('two answers to one question are found at the start', () => {
  const area: Area = { answers: [{ 'GET /recipe/get': () => null }] }
  expect(() => joinAnswers([...areas, area])).toThrow('GET /recipe/get is answered twice')
})

test.each([
  ['in the ids of another area', 1001],
  ['outside its own ids', 80_001],
])('content %s is found at the start', (_, contentId) => {
  const state = createState()
  const member = [...state.members.values()][0]
  const article: Article = { ...newPost({ state, member }, { title: '曲奇' }), contentId, type: 1, body: [] }
  const area: Area = { ids: [1001, 1999], contents: () => [article], answers: [] }
  expect(() => addContents(state, [area])).toThrow(`Content ${contentId}, "曲奇",`)
})

test('an area answers over a websocket and knows who has opened it', async () => {
  areas.push({
    answers: [],
    sockets: {
      '/test': (call, socket) =>
        socket.addEventListener('message', ({ data }) =>
          socket.send(`${call.visitor?.name} ${call.text('room')} ${data}`),
        ),
    },
  })
  const server = await buildServer({ web: 'nowhere' })
  const { session } = (await server.inject({ method: 'POST', url: '/control', payload: { login: 12 } })).json()
  const socket = await server.injectWS('/api/test?room=7', { headers: { cookie: `panquo=${session}` } })
  socket.send('hi')
  const [message] = await once(socket, 'message')
  expect(String(message)).toBe('小麦的厨房 7 hi')
  areas.pop()
})
