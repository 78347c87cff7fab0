import { type Answer, kinds, type Question } from '../../records'
import { bakersIn, popularRecipes } from '../../shared/lookup'
import { post } from '../../shared/post'
import type { State } from '../../state'
import { baseRecipes } from '../recipe/content/recipes'

const FIRST_QUESTION = 5001
const FIRST_ANSWER = 6001

/** One that nobody has answered yet, so that askers see how that looks. */
const unanswered = '可以提前一天做好，第二天带去公司吗？'

/** What readers ask about the recipes, and what others answer. */
export function createQuestions(state: State): (Question | Answer)[] {
  const authors = bakersIn(state)
  return popularRecipes({ state }).flatMap(({ contentId: recipeId, picture }, r) => {
    const [asked, answered] = baseRecipes[r % baseRecipes.length].question
    const ask = (title: string, place: number): Question => ({
      ...post({
        contentId: FIRST_QUESTION + r * 2 + place,
        clientId: authors[(r * 3 + place) % authors.length],
        title,
        picture,
        hours: r * 5 + place * 9,
      }),
      type: kinds.question,
      recipeId,
    })
    const question = ask(asked, 0)
    const answer: Answer = {
      ...post({
        contentId: FIRST_ANSWER + r,
        clientId: authors[(r * 3 + 4) % authors.length],
        title: asked,
        summary: answered,
        picture,
        hours: r * 4,
      }),
      type: kinds.answer,
      questionId: question.contentId,
    }
    return [question, answer, ask(unanswered, 1)]
  })
}
