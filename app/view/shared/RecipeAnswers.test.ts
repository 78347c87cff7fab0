import { mockServer } from '@/testing/mockServer'
import { RecipeAnswers, type RecipeQuestionItem } from './RecipeAnswers'

/** The pages of the list that the server sends next. */
const pages: Partial<RecipeQuestionItem>[][] = []
const server = mockServer({ '/search/getRecipeMoreQuestion': () => pages.shift() })

const open = () => new RecipeAnswers({ change() {} }, { recipeContentId: '5', contentRecipeStepId: null })

/** Returns questions with these ids. Only those with an even id have an answer. */
const questions = (...ids: number[]) =>
  ids.map((contentId) => ({
    question: { contentId, type: 6 },
    answer: contentId % 2 ? {} : { contentId: contentId * 10, type: 7 },
    answerVisit: contentId % 2 ? {} : { likeNum: 1 },
  }))

test('hides questions without an answer, and loads the next page if a page contains no answers', async () => {
  const answers = open()
  const links = () =>
    answers
      .get()
      .get('data')
      .map((row) => row.get('link'))
      .toJS()

  pages.push(questions(1, 3), questions(5, 6))
  await answers.fetch()
  expect(links()).toEqual(['/question/6'])
  expect(answers.getItem(60).toJS()).toMatchObject({ visitClient: { likeNum: 1 } })

  pages.push(questions(7), questions(8))
  await answers.fetchNext()
  pages.push(questions(9), questions())
  await answers.fetchNext()
  expect(links()).toEqual(['/question/6', '/question/8'])
  expect(answers.get().get('hasMore')).toBe(false)
  expect(server.requests.map(([, { pageIndex }]) => pageIndex)).toEqual([0, 2, 4, 5, 6, 7])
})

test('shows the answers to guests, for whom the server sends no likes, and accepts a question without an answer', async () => {
  const answers = open()
  pages.push([{ question: { contentId: 1, type: 6 } }])
  pages.push([{ question: { contentId: 2, type: 6 }, answer: { contentId: 20, type: 7 } }])
  expect(await answers.fetch()).toBe(true)
  expect(answers.get().get('data').size).toBe(1)
})
