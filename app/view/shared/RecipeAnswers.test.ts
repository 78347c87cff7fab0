import { type ApiResponse, http } from '@/core/http/http'
import { RecipeAnswers } from './RecipeAnswers'

const get = jest.spyOn(http, 'get')

const open = () => new RecipeAnswers({ change() {} }, { recipeContentId: '5', contentRecipeStepId: null })

/** Mocks a response with questions that have these ids. Only those with an even id have an answer. */
const mockResponse = (...ids: number[]) => {
  const data = ids.map((contentId) => ({
    question: { contentId, type: 6 },
    answer: contentId % 2 ? {} : { contentId: contentId * 10, type: 7 },
    answerVisit: contentId % 2 ? {} : { likeNum: 1 },
  }))
  mockRows(data)
}
const mockRows = (data: object[]) => {
  get.mockResolvedValueOnce({ code: 0, msg: '', data } as ApiResponse<never>)
}

test('hides questions without an answer, and loads the next page if a page contains no answers', async () => {
  const answers = open()
  const links = () =>
    answers
      .get()
      .get('data')
      .map((row) => row.get('link'))
      .toJS()

  mockResponse(1, 3)
  mockResponse(5, 6)
  await answers.fetch()
  expect(links()).toEqual(['/question/6'])
  expect(answers.getItem(60).toJS()).toMatchObject({ isLike: true, isReward: false })

  mockResponse(7)
  mockResponse(8)
  await answers.fetchNext()
  mockResponse(9)
  mockResponse()
  await answers.fetchNext()
  expect(links()).toEqual(['/question/6', '/question/8'])
  expect(answers.get().get('hasMore')).toBe(false)
  expect(get.mock.calls.map(([, params]) => (params as { pageIndex: number }).pageIndex)).toEqual([0, 2, 4, 5, 6, 7])
})

test('shows the answers to guests, for whom the server sends no likes, and accepts a question without an answer', async () => {
  const answers = open()
  mockRows([{ question: { contentId: 1, type: 6 } }])
  mockRows([{ question: { contentId: 2, type: 6 }, answer: { contentId: 20, type: 7 } }])
  expect(await answers.fetch()).toBe(true)
  expect(answers.get().get('data').size).toBe(1)
})
