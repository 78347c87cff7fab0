import { http } from '@/core/http/http'
import { enterSession } from './enterSession'
import { loginClientModel } from './loginClientModel'

test.each([
  ['the whole record', { code: 0, msg: '', data: { clientId: 5, name: '小麦' } }, { clientId: 5, name: '小麦' }],
  ['the id alone when the record cannot be had', { code: 20001, msg: '' }, { clientId: 5 }],
])('a login takes %s into the session', async (_title, answer, session) => {
  jest.spyOn(http, 'get').mockResolvedValue(answer as never)
  new loginClientModel().set(null)
  expect(await enterSession(5)).toBe(true)
  expect(new loginClientModel().get().toJS()).toEqual(session)
})
