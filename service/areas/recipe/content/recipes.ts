import { scaleAmount } from '@/view/pages/learn/materials/amounts'
import type { RecipeMaterial } from '@/view/pages/recipe/recipeTypes'
import { getSceneUrl } from '../../../pictures/pictureUrls'
import type { Scene } from '../../../pictures/scenes'
import { contentTypes, type Recipe, recipeStates } from '../../../records'
import { getCategoryPathByNames } from '../../../shared/categories'
import { createSampleFields } from '../../../shared/contentFields'
import { getSampleAuthorIds } from '../../../shared/lookup'
import type { State } from '../../../state'
import type { Variation } from './baseRecipe'
import { biscuits } from './biscuits'
import { breads } from './breads'
import { cakes } from './cakes'
import { desserts } from './desserts'
import { biscuitSpecialties, pastrySpecialties } from './smallSpecialties'
import { breadSpecialties, cakeSpecialties, type Specialty } from './specialties'

export const baseRecipes = [...cakes, ...breads, ...biscuits, ...desserts]

const specialties = [...cakeSpecialties, ...breadSpecialties, ...biscuitSpecialties, ...pastrySpecialties]

const FIRST_ID = 1001
const FIRST_SPECIALTY_ID = 1501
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

function createIngredients(base: Specialty, { material, replacedIngredient = '' }: Variation, servings: number) {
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

function createSteps(base: Specialty, { picture, material, replacedIngredient, step }: Variation, contentId: number) {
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

interface RecipeVersion {
  contentId: number
  clientId: number
  title: string
  summary: string
  pictureSeed?: number
  servings: number
  hoursAgo: number
}

function createRecipe(base: Specialty, variation: Variation, { servings, ...version }: RecipeVersion): Recipe {
  return {
    ...createSampleFields({ ...version, picture: variation.picture }),
    type: contentTypes.recipe,
    state: recipeStates.published,
    tip: base.tip,
    quantity: base.quantity * servings,
    unit: base.unit,
    material: createIngredients(base, variation, servings),
    step: createSteps(base, variation, version.contentId),
    classify: getCategoryPathByNames(base.classify),
    communityId: 0,
  }
}

const HOURS_BETWEEN_RECIPES = 7

/** Creates each variation of `baseRecipes` in three versions. */
function createBaseRecipe(index: number, authors: number[]) {
  const round = Math.floor(index / baseRecipes.length)
  const column = index % baseRecipes.length
  const base = baseRecipes[column]
  const variation = base.variations[(round + column) % VARIATIONS_PER_RECIPE]
  const version = Math.floor(round / VARIATIONS_PER_RECIPE)
  const { servings, words } = recipeVersions[version]
  const [title, summary] = words[index % words.length]
  return createRecipe(base, variation, {
    contentId: FIRST_ID + index,
    clientId: authors[(index * 5 + round) % authors.length],
    title: title(variation.name),
    summary: summary || variation.summary,
    // Without the version's number, the ids of the versions would give them the same layout.
    pictureSeed: FIRST_ID + index + version,
    servings,
    hoursAgo: index * HOURS_BETWEEN_RECIPES,
  })
}

/** The index of the base recipe after which the first specialty comes, and the number of base recipes between two. */
const [RECIPES_BEFORE_SPECIALTIES, RECIPES_BETWEEN_SPECIALTIES] = [20, 3]

function createSpecialty(index: number, authors: number[]) {
  // Skip some each time, so that consecutive recipes belong to different categories.
  const base = specialties[(index * 5) % specialties.length]
  const variation = base.variations[Math.floor(index / specialties.length)]
  const newerRecipes = RECIPES_BEFORE_SPECIALTIES + index * RECIPES_BETWEEN_SPECIALTIES
  return createRecipe(base, variation, {
    contentId: FIRST_SPECIALTY_ID + index,
    clientId: authors[(index * 7 + 3) % authors.length],
    title: variation.name,
    summary: variation.summary,
    servings: 1,
    hoursAgo: (newerRecipes + 0.5) * HOURS_BETWEEN_RECIPES,
  })
}

/**
 * Creates the sample recipes, newest first. Consecutive recipes have different base recipes, so that lists look varied.
 */
export function createRecipes(state: State) {
  const authors = getSampleAuthorIds(state)
  const create = (count: number, createOne: typeof createBaseRecipe) =>
    Array.from({ length: count }, (_, index) => createOne(index, authors))
  return [
    ...create(recipeVersions.length * VARIATIONS_PER_RECIPE * baseRecipes.length, createBaseRecipe),
    ...create(VARIATIONS_PER_RECIPE * specialties.length, createSpecialty),
  ]
}
