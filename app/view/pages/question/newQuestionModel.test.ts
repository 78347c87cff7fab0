import { createModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { newQuestionModel } from './newQuestionModel'

test.each([
  ['coverTitle', { title: '黄油怎么软化', coverTitle: '黄油怎么软化？' }],
  ['title, if there is no coverTitle', { title: '黄油怎么软化？', coverTitle: '' }],
])('finds a question whose response was lost by its %s', async (_name, titles) => {
  new loginClientModel().set({ clientId: 7 })
  const post = jest.spyOn(http, 'post').mockClear()
  post.mockResolvedValue({ msg: '' } as ApiResponse<never>)
  const questionAndAnswer = { count: 1, data: [{ contentId: 9, type: 6, ...titles }] }
  jest.spyOn(http, 'getOnTap').mockResolvedValue({ code: 0, msg: '', data: { cookClient: { questionAndAnswer } } })
  const model = createModel(newQuestionModel, { __url: '/question/description/a', __update: jest.fn() })
  expect(await model.addQuestion('黄油怎么软化？', '')).toBe(true)
  expect(post).toHaveBeenCalledTimes(1)
})
