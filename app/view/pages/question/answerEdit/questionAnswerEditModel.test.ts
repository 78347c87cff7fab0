import { createModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { questionAnswerEditModel } from './questionAnswerEditModel'

test.each(['先冷藏', '先冷藏\n'])('after a lost response, finds “先冷藏\\n” saved as %j', async (description) => {
  new loginClientModel().set({ clientId: 7 })
  jest.spyOn(http, 'post').mockResolvedValue({ msg: '' } as ApiResponse<never>)
  const answer = { count: 1, data: [{ contentId: 9, clientId: 7, description }] }
  jest.spyOn(http, 'getOnTap').mockResolvedValue({ code: 0, msg: '', data: { content: { answer } } })
  const model = createModel(questionAnswerEditModel, { __url: '/answer/edit/5', __update: jest.fn() })
  expect(await model.addAnswer('先冷藏\n')).toBe(true)
})
