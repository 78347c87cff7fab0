import { message } from '@/core/dialog/message'
import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { accountModel } from './accountModel'

jest.mock('@/core/dialog/message')

const me = { clientId: 5, name: '小满', image: 'a.png', sign: '', mail: '', gender: 0, address: '厦门' }
const accept = { code: 0, msg: '', data: null } as never

test('a refused change goes back, and what is saved after it does not repeat it', async () => {
  jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data: { client: me } } as never)
  const post = jest.spyOn(http, 'post')
  post.mockResolvedValueOnce({ code: 1, msg: '该昵称已被使用' } as never).mockResolvedValue(accept)
  const model = startModel(accountModel, { __url: '/account/profile', __update: jest.fn() })
  model.fetch()
  const saves = [model.modPerson({ name: '麦子' }), model.modPerson({ gender: 2 })]
  expect(await Promise.all(saves)).toEqual([false, true])
  expect(message).toHaveBeenCalledWith('该昵称已被使用')
  const { clientId, ...profile } = me
  expect(post).toHaveBeenLastCalledWith('/account/modMyInfo', { ...profile, gender: 2 })
  expect(model.getClientData().toJS()).toEqual({ ...me, gender: 2 })
})
