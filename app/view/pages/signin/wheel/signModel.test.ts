import { createModel } from '@/core/framework/createClass'
import { message } from '@/core/util/message'
import { LOST_RESPONSE, mockServer } from '@/testing/mockServer'
import { signModel } from './signModel'

jest.mock('@/core/util/message')

test('shows an error each time the user tries to claim a reward and gets no response', async () => {
  mockServer({ '/sevensign/sign': LOST_RESPONSE, '/sevensign/getClientSign': LOST_RESPONSE })
  const model = createModel(signModel, { __url: '/signin', __update: () => {} })
  for (const _try of [1, 2]) {
    jest.mocked(message).mockClear()
    expect(await model.sign()).toBeUndefined()
    expect(message).toHaveBeenCalledWith('当前网络存在异常')
  }
})
