import { createModel } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { userState } from '@/core/session/userState'
import { mockServer } from '@/testing/mockServer'
import type { CourseFaq } from './courseFaq'
import { universityFaqModel } from './universityFaqModel'

const faq: CourseFaq = {
  educationCourseFaqId: 7,
  educationCourseId: 8,
  clientId: 12,
  questionText: '会开裂吗？',
  answerText: '不会。',
  likeNum: 3,
  faqClient: { likeNum: 0 },
}
jest.mock('@/core/util/message')
const { requests } = mockServer({ '/education/getFaq': faq, '/education/likeFaq': { likeNum: 1 } })
jest.spyOn(page, 'checkLogin').mockReturnValue(true)

const createFaqModel = (__url: string) => createModel(universityFaqModel, { __url, __update: jest.fn() })
const createFaqModelForQuestion = () => createFaqModel('/universityFaq?educationCourseFaqId=7')

test('shows a question that is opened again without waiting for the server, until the user logs out', async () => {
  const first = createFaqModelForQuestion()
  expect(first.getFaqData().isEmpty()).toBe(true)
  await first.getFaq()
  await first.like('7')
  expect(requests).toContainEqual(['/education/likeFaq', { clientId: 12, educationCourseFaqId: '7' }])
  expect(createFaqModelForQuestion().getFaqData().toJS()).toMatchObject({ likeNum: 4, faqClient: { likeNum: 1 } })

  userState.applyEvent('login', { clientId: 5 })
  userState.applyEvent('logout')
  await first.getFaq()
  expect(createFaqModelForQuestion().getFaqData().isEmpty()).toBe(true)
})

test('sends a question with its pictures, the phone’s model and the app’s version', async () => {
  expect(await createFaqModel('/universityFaqEdit?contentId=8').confirm('会开裂吗？', ['a', 'b'])).toBe(true)
  const question = {
    model: expect.stringMatching(/;android .*;.*;$/),
    version: expect.stringMatching(/^应用版本：.*;热更新版本：$/),
    questionText: '会开裂吗？',
    educationCourseId: '8',
    images: [{ image: 'a' }, { image: 'b' }],
  }
  expect(requests.at(-1)).toEqual(['/education/addFaq', question])
})
