import { getSceneUrl } from '../../pictures/pictureUrls'
import type { Scene } from '../../pictures/scenes'
import { type Answer, contentTypes, type Question, type Recipe } from '../../records'
import { createSampleFields } from '../../shared/contentFields'
import { getNewestRecipes, getSampleAuthorIds } from '../../shared/lookup'
import type { State } from '../../state'
import { baseRecipes } from '../recipe/content/recipes'
import { sampleQuestions } from './sampleQuestions'

const FIRST_QUESTION_ID = 5001
const FIRST_ANSWER_ID = 6001

interface SampleBody {
  text?: string
  picture?: Scene
  html?: string
}

/** Returns the same HTML as the app's question editor creates for a text and a picture. */
const toEditorHtml = ({ text, picture }: SampleBody, seed: number) =>
  `${text ? `<p>${text}</p>` : ''}${picture ? `<img style="max-width:80%;" src="${getSceneUrl(picture, seed)}">` : ''}`

export function createQuestions(state: State): (Question | Answer)[] {
  const authors = getSampleAuthorIds(state)
  const recipes = getNewestRecipes({ state })
  const contents: (Question | Answer)[] = []
  let questionId = FIRST_QUESTION_ID
  let answerId = FIRST_ANSWER_ID

  function ask(title: string, body: SampleBody, hours: number, recipe?: Recipe, step = 0) {
    const contentId = questionId++
    const clientId = authors[(contentId * 3) % authors.length]
    const { text: summary, picture = recipe?.picture } = body
    contents.push({
      ...createSampleFields({ contentId, clientId, title, summary, picture, hoursAgo: hours }),
      type: contentTypes.question,
      description: toEditorHtml(body, contentId),
      recipeId: recipe?.contentId,
      stepId: recipe?.step[step - 1]?.contentRecipeStepId,
    })
    return { contentId, title, hours, picture }
  }
  function answer(question: ReturnType<typeof ask>, body: SampleBody, index: number, author?: number) {
    const contentId = answerId++
    const clientId = author ?? authors[(question.contentId * 3 + 2 + index * 4) % authors.length]
    const { text: summary, picture = question.picture, html } = body
    const hours = question.hours * (0.9 - index * 0.15)
    contents.push({
      ...createSampleFields({ contentId, clientId, title: question.title, summary, picture, hoursAgo: hours }),
      type: contentTypes.answer,
      questionId: question.contentId,
      description: html ?? (body.picture ? toEditorHtml(body, contentId) : (summary ?? '')),
    })
  }

  sampleQuestions.forEach(({ title, recipeTitlePart: name, stepNumber, answers, ...writing }, q) => {
    const recipe = recipes.find((one) => name && one.title.includes(name))
    const question = ask(title, writing, 3 + q * 5, recipe, stepNumber)
    answers.forEach(({ authorId, ...writing }, index) => {
      answer(question, writing, index, authorId)
    })
  })
  baseRecipes.forEach(({ question: [title, text] }, r) => {
    const recipe = recipes[r]
    answer(ask(title, {}, 110 + r * 9, recipe), { text }, 0, r % 2 ? undefined : recipe.clientId)
  })
  return contents
}
