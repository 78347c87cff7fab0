import { scene } from '../../pictures/addresses'
import type { Scene } from '../../pictures/scenes'
import { type Answer, kinds, type Question, type Recipe } from '../../records'
import { bakersIn, popularRecipes } from '../../shared/lookup'
import { post } from '../../shared/post'
import type { State } from '../../state'
import { baseRecipes } from '../recipe/content/recipes'
import { sampleQuestions } from './sampleQuestions'

const FIRST_QUESTION = 5001
const FIRST_ANSWER = 6001

interface Writing {
  text?: string
  picture?: Scene
  html?: string
}

/** As the app's editor of questions writes it. Answers without a picture are plain text. */
const toHtml = ({ text, picture }: Writing, seed: number) =>
  `${text ? `<p>${text}</p>` : ''}${picture ? `<img style="max-width:80%;" src="${scene(picture, seed)}">` : ''}`

/** What readers ask about baking and about the recipes, and what others answer. */
export function createQuestions(state: State): (Question | Answer)[] {
  const authors = bakersIn(state)
  const recipes = popularRecipes({ state })
  const contents: (Question | Answer)[] = []
  let questionId = FIRST_QUESTION
  let answerId = FIRST_ANSWER

  function ask(title: string, writing: Writing, hours: number, recipe?: Recipe, step = 0) {
    const contentId = questionId++
    const clientId = authors[(contentId * 3) % authors.length]
    const { text: summary, picture = recipe?.picture } = writing
    contents.push({
      ...post({ contentId, clientId, title, summary, picture, hours }),
      type: kinds.question,
      description: toHtml(writing, contentId),
      recipeId: recipe?.contentId,
      stepId: recipe?.step[step - 1]?.contentRecipeStepId,
    })
    return { contentId, title, hours }
  }
  function answer(question: ReturnType<typeof ask>, writing: Writing, index: number, author?: number) {
    const contentId = answerId++
    const clientId = author ?? authors[(question.contentId * 3 + 2 + index * 4) % authors.length]
    const { text: summary, picture, html } = writing
    const hours = question.hours * (0.9 - index * 0.15)
    contents.push({
      ...post({ contentId, clientId, title: question.title, summary, picture, hours }),
      type: kinds.answer,
      questionId: question.contentId,
      description: html ?? (picture ? toHtml(writing, contentId) : (summary ?? '')),
    })
  }

  sampleQuestions.forEach(({ title, recipe: name, step, answers, ...writing }, q) => {
    const recipe = recipes.find((one) => name && one.title.includes(name))
    const question = ask(title, writing, 3 + q * 5, recipe, step)
    answers.forEach(({ author, ...writing }, index) => {
      answer(question, writing, index, author)
    })
  })
  baseRecipes.forEach(({ question: [title, text] }, r) => {
    const recipe = recipes[r]
    answer(ask(title, {}, 110 + r * 9, recipe), { text }, 0, r % 2 ? undefined : recipe.clientId)
  })
  return contents
}
