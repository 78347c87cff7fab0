import { scaleAmount } from '@/view/pages/learn/materials/amounts'
import type { RecipeMaterial } from '@/view/pages/recipe/recipeTypes'
import { getSceneUrl } from '../../../pictures/pictureUrls'
import type { Scene } from '../../../pictures/scenes'
import { contentTypes, type Recipe } from '../../../records'
import { getCategoryPathByNames } from '../../../shared/categories'
import { createSampleFields } from '../../../shared/contentFields'
import { getSampleAuthorIds } from '../../../shared/lookup'
import type { State } from '../../../state'
import type { BaseRecipe, Variation } from './baseRecipe'
import { biscuits } from './biscuits'
import { breads } from './breads'
import { cakes } from './cakes'
import { desserts } from './desserts'

export const baseRecipes = [...cakes, ...breads, ...biscuits, ...desserts]

const FIRST_ID = 1001
const VARIATIONS_PER_RECIPE = 3

/**
 * Each sample recipe has three versions, as if several members had written it down: the original, one with another
 * title and summary, and one for twice the servings.
 */
const recipeVersions: { servings: number; words: [title: (name: string) => string, summary: string][] }[] = [
  { servings: 1, words: [[(name) => name, '']] },
  {
    servings: 1,
    words: [
      [(name) => `第一次做${name}就成功了`, '照着方子一步步来，拍照记录一下。'],
      [(name) => `${name}｜比店里的好吃`, '试了七次，终于是我想要的味道。'],
      [(name) => `周末的${name}`, '睡到自然醒，然后打开烤箱。'],
      [(name) => `100%成功的${name}`, '把我踩过的坑都写在步骤里了。'],
      [(name) => `女儿点名要的${name}`, '少一点糖，多一点耐心。'],
      [(name) => `宿舍小烤箱版${name}`, '12 升的烤箱也可以，温度调低 10 度。'],
      [(name) => `妈妈也学会了${name}`, '字写得大一点，步骤说得慢一点。'],
    ],
  },
  {
    servings: 2,
    words: [
      [(name) => `一次做两份${name}`, '一份自己吃，一份送邻居。'],
      [(name) => `聚会上的${name}`, '双倍的量，端上桌三分钟就空了。'],
      [(name) => `带去公司的${name}`, '同事都来要方子，干脆写下来。'],
    ],
  },
]

const parseIngredients = (text = '') =>
  text
    .split('|')
    .filter(Boolean)
    .map((row) => row.split(' ') as [name: string, weight: string])

function createIngredients(base: BaseRecipe, { material, replacedIngredient = '' }: Variation, servings: number) {
  const rows = new Map([...parseIngredients(base.material), ...parseIngredients(material)])
  rows.delete(replacedIngredient)
  return [...rows].map(
    ([name, weight], i): RecipeMaterial => ({
      contentRecipeMaterialId: i + 1,
      name,
      weight: scaleAmount(weight, servings),
    }),
  )
}

const OVEN_NOTE = '每台烤箱的脾气不同，最后五分钟请在旁边看着。'

function createSteps(base: BaseRecipe, { picture, material, replacedIngredient, step }: Variation, contentId: number) {
  const [[ownIngredient] = ['']] = parseIngredients(material)
  const steps: { text: string; picture?: Scene }[] = base.step.map(([text, own]) => ({
    text: replacedIngredient ? text.replaceAll(replacedIngredient, ownIngredient) : text,
    picture: own ?? picture,
  }))
  if (step) steps.splice(step[0], 0, { text: step[1] })
  return steps.map(({ text, picture }, i) => ({
    contentRecipeStepId: contentId * 100 + i,
    contentId,
    text,
    image: picture ? getSceneUrl(picture, contentId + i) : '',
    remark: /℃ 烤/.test(text) ? OVEN_NOTE : '',
  }))
}

function createRecipe(index: number, authors: number[]): Recipe {
  const round = Math.floor(index / baseRecipes.length)
  const column = index % baseRecipes.length
  const base = baseRecipes[column]
  const variation = base.variations[(round + column) % VARIATIONS_PER_RECIPE]
  const { servings, words } = recipeVersions[Math.floor(round / VARIATIONS_PER_RECIPE)]
  const [title, summary] = words[index % words.length]
  const contentId = FIRST_ID + index
  return {
    ...createSampleFields({
      contentId,
      clientId: authors[(index * 5 + round) % authors.length],
      title: title(variation.name),
      summary: summary || variation.summary,
      picture: variation.picture,
      hoursAgo: index * 7,
    }),
    type: contentTypes.recipe,
    state: 2,
    tip: base.tip,
    quantity: base.quantity * servings,
    unit: base.unit,
    material: createIngredients(base, variation, servings),
    step: createSteps(base, variation, contentId),
    classify: getCategoryPathByNames(base.classify),
    communityId: 0,
  }
}

/**
 * Creates the sample recipes, newest first. Consecutive recipes have different base recipes, so that lists look varied.
 */
export function createRecipes(state: State) {
  const authors = getSampleAuthorIds(state)
  return Array.from({ length: recipeVersions.length * VARIATIONS_PER_RECIPE * baseRecipes.length }, (_, index) =>
    createRecipe(index, authors),
  )
}
