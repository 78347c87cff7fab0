import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { message } from '@/core/util/message'
import { signModel } from './signModel'

jest.mock('@/core/util/message')

test('shows an error each time the user tries to claim a reward and gets no response', async () => {
  const lost = { msg: '当前网络存在异常' }
  jest.spyOn(http, 'get').mockResolvedValue(lost)
  jest.spyOn(http, 'getOnTap').mockResolvedValue(lost)
  const model = createModel(signModel, { __url: '/signin', __update: () => {} })
  for (const _try of [1, 2]) {
    jest.mocked(message).mockClear()
    expect(await model.sign()).toBeUndefined()
    expect(message).toHaveBeenCalledWith(lost.msg)
  }
})
