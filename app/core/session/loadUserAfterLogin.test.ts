import { http } from '@/core/http/http'
import { loadUserAfterLogin } from './loadUserAfterLogin'
import { loginClientModel } from './loginClientModel'

test.each([
  ['the user record', { code: 0, msg: '', data: { clientId: 5, name: '小麦' } }, { clientId: 5, name: '小麦' }],
  ['only the id if the record cannot be loaded', { code: 20001, msg: '' }, { clientId: 5 }],
])('after a login, the session contains %s', async (_title, answer, session) => {
  jest.spyOn(http, 'get').mockResolvedValue(answer as never)
  new loginClientModel().set(null)
  const idFromServer = '5' as unknown as number
  expect(await loadUserAfterLogin(idFromServer)).toBe(true)
  expect(new loginClientModel().get().toJS()).toEqual(session)
})
