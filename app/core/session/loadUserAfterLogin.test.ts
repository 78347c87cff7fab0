import { mockServer, Rejection } from '@/testing/mockServer'
import { loadUserAfterLogin } from './loadUserAfterLogin'
import { loginClientModel } from './loginClientModel'

test.each([
  ['the user record', { clientId: 5, name: '小麦' }, { clientId: 5, name: '小麦' }],
  ['only the id if the record cannot be loaded', new Rejection(), { clientId: 5 }],
])('after a login, the session contains %s', async (_title, response, session) => {
  mockServer({ '/login/islogin': response })
  new loginClientModel().set(null)
  const idFromServer = '5' as unknown as number
  expect(await loadUserAfterLogin(idFromServer)).toBe(true)
  expect(new loginClientModel().get().toJS()).toEqual(session)
})
