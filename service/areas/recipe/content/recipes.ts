import type { RecipeMaterial } from '@/view/pages/recipe/recipeTypes'
import { scene } from '../../../pictures/addresses'
import type { Scene } from '../../../pictures/scenes'
import { kinds, type Recipe } from '../../../records'
import { classifyNamed } from '../../../shared/classify'
import { bakersIn } from '../../../shared/lookup'
import { post } from '../../../shared/post'
import type { State } from '../../../state'
import { scaleAmount } from '../amounts'
import type { BaseRecipe, Variation } from './baseRecipe'
import { biscuits } from './biscuits'
import { breads } from './breads'
import { cakes } from './cakes'
import { desserts } from './desserts'

export const baseRecipes = [...cakes, ...breads, ...biscuits, ...desserts]

const FIRST_ID = 1001
const VARIATIONS = 3

/** How other members bake the same: for how many times the servings, and what they call it. */
const takes: { servings: number; words: [title: (name: string) => string, summary: string][] }[] = [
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

const readMaterial = (text = '') =>
  text
    .split('|')
    .filter(Boolean)
    .map((row) => row.split(' ') as [name: string, weight: string])

/** The base's ingredients with those of the variation. */
function materialOf(base: BaseRecipe, { material, insteadOf = '' }: Variation, servings: number) {
  const rows = new Map([...readMaterial(base.material), ...readMaterial(material)])
  rows.delete(insteadOf)
  return [...rows].map(
    ([name, weight], i): RecipeMaterial => ({
      contentRecipeMaterialId: i + 1,
      name,
      weight: scaleAmount(weight, servings),
    }),
  )
}

const OVEN_NOTE = '每台烤箱的脾气不同，最后五分钟请在旁边看着。'

/** The base's steps; the one that the variation adds has no picture. */
function stepsOf(base: BaseRecipe, { picture, material, insteadOf, step }: Variation, contentId: number) {
  const [[ownIngredient] = ['']] = readMaterial(material)
  const steps: { text: string; picture?: Scene }[] = base.step.map(([text, own]) => ({
    text: insteadOf ? text.replaceAll(insteadOf, ownIngredient) : text,
    picture: own ?? picture,
  }))
  if (step) steps.splice(step[0], 0, { text: step[1] })
  return steps.map(({ text, picture }, i) => ({
    contentRecipeStepId: contentId * 100 + i,
    contentId,
    text,
    image: picture ? scene(picture, contentId + i) : '',
    remark: /℃ 烤/.test(text) ? OVEN_NOTE : '',
  }))
}

function recipeAt(index: number, authors: number[]): Recipe {
  const round = Math.floor(index / baseRecipes.length)
  const column = index % baseRecipes.length
  const base = baseRecipes[column]
  const variation = base.variations[(round + column) % VARIATIONS]
  const { servings, words } = takes[Math.floor(round / VARIATIONS)]
  const [title, summary] = words[index % words.length]
  const contentId = FIRST_ID + index
  return {
    ...post({
      contentId,
      clientId: authors[(index * 5 + round) % authors.length],
      title: title(variation.name),
      summary: summary || variation.summary,
      picture: variation.picture,
      hours: index * 7,
    }),
    type: kinds.recipe,
    state: 2,
    tip: base.tip,
    quantity: base.quantity * servings,
    unit: base.unit,
    material: materialOf(base, variation, servings),
    step: stepsOf(base, variation, contentId),
    classify: classifyNamed(base.classify),
    communityId: 0,
  }
}

/** All recipes, the newest first. Those that follow each other come from different bases. */
export function createRecipes(state: State) {
  const authors = bakersIn(state)
  return Array.from({ length: takes.length * VARIATIONS * baseRecipes.length }, (_, index) => recipeAt(index, authors))
}
