import { createModel } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { mockServer, Rejection } from '@/testing/mockServer'
import { accountModel } from './accountModel'

jest.mock('@/core/util/message')

const me = { clientId: 5, name: '小满', image: 'a.png', sign: '', mail: '', gender: 0, address: '厦门' }
const server = mockServer()

async function open(members = {}) {
  server.responses['/account/getMyInfo'] = { client: { ...me, ...members } }
  const model = createModel(accountModel, { __url: '/account/profile', __update: jest.fn() })
  await model.fetch()
  return model
}

test('shows changes at once, and reverts only the one that the server rejects', async () => {
  const model = await open()
  server.responses['/account/modMyInfo'] = jest.fn().mockReturnValueOnce(new Rejection('该昵称已被使用'))
  const saves = [model.modPerson({ name: '麦子' }), model.modPerson({ gender: 2 })]
  expect(model.getClientData().toJS()).toEqual({ ...me, name: '麦子', gender: 2 })
  expect(await Promise.all(saves)).toEqual([false, true])
  expect(message).toHaveBeenCalledWith('该昵称已被使用')
  const { clientId, ...profile } = me
  expect(server.requests.at(-1)).toEqual(['/account/modMyInfo', { ...profile, gender: 2 }])
  expect(model.getClientData().toJS()).toEqual({ ...me, gender: 2 })
})

test('updates the name, picture and signature of the user in all lists, but not the pictures of posts', async () => {
  const model = await open()
  const posts = new PageHelper({ change() {} }, '/feed', (page) => page)
  posts.setItem(toImmutable({ key: 1, clientId: 5, clientName: '小满', clientImage: 'a.png', image: 'cake.png' }))
  posts.setItem(toImmutable({ key: 2, clientId: 6, clientName: '小满', clientImage: 'a.png' }))
  posts.setItem(toImmutable({ key: 3, clientId: 5, sign: '每天一炉' }))
  await model.modPerson({ name: '麦子' })
  await model.modPerson({ image: 'b.png' })
  await model.modPerson({ sign: '' })
  expect(posts.get().get('data').toJS()).toEqual([
    { key: 1, clientId: 5, clientName: '麦子', clientImage: 'b.png', image: 'cake.png' },
    { key: 2, clientId: 6, clientName: '小满', clientImage: 'a.png' },
    { key: 3, clientId: 5, sign: '' },
  ])
})

test('does not show the first picture of a user as the picture of posts that have none', async () => {
  const model = await open({ image: '' })
  const posts = new PageHelper({ change() {} }, '/feed', (page) => page)
  posts.setItem(toImmutable({ key: 1, clientId: 5, clientImage: '', image: '' }))
  await model.modPerson({ image: 'b.png' })
  expect(posts.getItem(1).toJS()).toEqual({ key: 1, clientId: 5, clientImage: 'b.png', image: '' })
})
