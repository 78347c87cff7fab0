import type { ApiResponse } from '@/core/http/http'
import { storage } from '@/platform/storage'

jest.mock('@/core/util/message')

const LESSON = { title: '柠檬塔', images: ['a.jpg', 'b.jpg'] }

/** Responses to the next requests; undefined if the app is closed before the response arrives. */
let responses: (object | undefined)[]
/**
 * What `findPublishedId` returns: the id of the lesson that the server has saved, or undefined if there's no
 * connection.
 */
let savedId: number | undefined

/** Simulates a new start of the app on the same phone. Returns a function that publishes a lesson. */
function start() {
  jest.resetModules()
  jest.doMock('@/platform/storage', () => ({ storage }))
  const { http } = require('@/core/http/http') as typeof import('@/core/http/http')
  const { publishDraft } = require('./publishDraft') as typeof import('./publishDraft')
  const post = jest.spyOn(http, 'post').mockImplementation(() => {
    const answer = responses.shift()
    return answer ? Promise.resolve(answer as ApiResponse<never>) : new Promise(() => {})
  })
  /** Resolves to the lesson's id, followed by the paths of the requests that were sent. */
  return async (lesson: typeof LESSON) => {
    post.mockClear()
    const id = await publishDraft({
      name: 'live lesson',
      path: '/course/addCourse',
      get: () => lesson,
      discard() {},
      toBody: () => lesson,
      findPublishedId: async () => savedId,
    })
    return [id, ...post.mock.calls.map(([path]) => path)]
  }
}

test('publishes a lesson only once if the system ends the app before the response arrives', async () => {
  responses = [undefined, { code: 0, msg: '', data: 9 }]
  start()(LESSON)
  await new Promise(setImmediate)
  savedId = 8
  expect(await start()(LESSON)).toEqual([8])
})

test.each([
  ['updates the published lesson if the teacher edits it', { ...LESSON, images: ['b.jpg'] }, [8, '/course/mod']],
  ['publishes a different lesson separately', { title: '司康', images: ['c.jpg'] }, [9, '/course/addCourse']],
])('after a lost response, %s', async (_what, next, outcome) => {
  responses = [{ msg: 'lost' }, { code: 0, msg: '', data: 9 }]
  savedId = undefined
  const publish = start()
  await publish(LESSON)
  savedId = 8
  expect(await publish(next)).toEqual(outcome)
})
