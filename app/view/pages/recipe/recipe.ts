import { List } from 'immutable'
import { addKeyAndLink, getPageRows } from '@/components/content/contentItem'
import type { RowKey } from '@/core/list/PageHelper'
import { type Immutable, type ImmutableRecord, toImmutable } from '@/core/util/immutable'
import { uniqueNum } from '@/core/util/uniqueNum'
import type { RecipeMaterial, RecipeRecord, RecipeStep } from './recipeTypes'

export interface StepItem extends RecipeStep {
  key: RowKey
  /** Path of a chosen picture on the phone that isn't uploaded yet. */
  localUri?: string
}

/** Rows without an id get a new key. Otherwise a change of one of them in the editor would change all of them. */
const addKeys = <Row extends object>(rows: Row[], id: keyof Row) =>
  rows.map((row) => ({ ...row, key: (row[id] ?? uniqueNum()) as RowKey }))

const addProfileLink = ({ clientId }: { clientId: number }) => ({
  clientId,
  key: clientId,
  link: `/client/${clientId}`,
})

/** Adds a `key` to the rows in all of the recipe's lists, and a `link` to rows that open a page. */
const addKeysAndLinks = (recipe: RecipeRecord, servings = '') => ({
  ...recipe,
  key: recipe.contentId,
  /** The number of servings that the user has chosen, or "" for the amounts as the author wrote them. */
  servings,
  material: addKeys(recipe.material, 'contentRecipeMaterialId') as MaterialItem[],
  step: addKeys(recipe.step, 'contentRecipeStepId') as StepItem[],
  dish: { ...recipe.dish, data: getPageRows(recipe.dish).map((row) => addKeyAndLink(row)) },
  recipe: recipe.recipe.map((row) => addKeyAndLink(row)),
  experience: recipe.experience.map((row) => addKeyAndLink(row)),
  classifyRecommend: addKeys(recipe.classifyRecommend, 'classifyRecommendId'),
  advertisements: recipe.advertisements && addKeys(recipe.advertisements, 'advertisementId'),
  likeRecipeClient: recipe.likeRecipeClient.map(addProfileLink),
  rewardRecipeClient: recipe.rewardRecipeClient.map(addProfileLink),
})

export type RecipeFields = ReturnType<typeof addKeysAndLinks>
/** A recipe as models and views use it: the server's record with keys and links, as an immutable record. */
export type Recipe = Immutable<RecipeFields>
export type ImmutableRecipeFields = Recipe extends ImmutableRecord<infer Members> ? Members : never

const emptyRecipeRecord: RecipeRecord = {
  contentId: 0,
  clientId: 0,
  clientName: '',
  clientImage: '',
  isMaster: 0,
  title: '',
  coverTitle: '',
  summary: '',
  coverSummary: '',
  image: '',
  coverImage: '',
  createTime: '',
  state: 0,
  tip: '',
  quantity: 0,
  unit: '',
  material: [],
  step: [],
  classify: [],
  communityId: 0,
  visitNum: 0,
  collectNum: 0,
  likeNum: 0,
  rewardNum: 0,
  visitClient: {},
  dish: { count: 0, data: [] },
  recipe: [],
  experience: [],
  classifyRecommend: [],
  likeRecipeClient: [],
  rewardRecipeClient: [],
}

/** Placeholder until a recipe is loaded. Its id and its author's id are 0. */
export const emptyRecipe: Recipe = toImmutable(addKeysAndLinks(emptyRecipeRecord))

/**
 * Converts the server's record and fills in missing fields, such as lists that are empty. Returns undefined if the
 * record doesn't even have an author: then it's incomplete.
 */
export function toRecipe(record?: RecipeRecord, servings?: string): RecipeFields | undefined {
  if (record?.clientId === undefined) return
  const quantity = record.quantity || 0
  const portion = record.unit || quantity ? { quantity } : { unit: '份', quantity: 1 }
  // The server may still send the author's quantity with the amounts for the chosen number of servings.
  const chosenPortion = servings && { quantity: Number(servings) }
  return addKeysAndLinks({ ...emptyRecipeRecord, ...record, ...portion, ...chosenPortion }, servings)
}

const createStepItem = (localUri?: string): StepItem => ({ key: uniqueNum(), image: '', text: '', localUri })
export const createStep = (localUri?: string) => toImmutable(createStepItem(localUri))

export interface MaterialItem extends RecipeMaterial {
  key: RowKey
}

export const createMaterial = (name = '', weight = ''): Immutable<MaterialItem> =>
  toImmutable({ key: uniqueNum(), name, weight })

/** Adds an empty step if the recipe has no steps, so that the editor always shows a step to fill in. */
export const addStepIfNone = (recipe: Recipe) =>
  recipe.get('step').isEmpty() ? recipe.set('step', List([createStep()])) : recipe
export const addPlainStepIfNone = (recipe: RecipeFields) => ({
  ...recipe,
  step: recipe.step.length ? recipe.step : [createStepItem()],
})

/** Returns only the fields that the author edits, to send them to the server or to store them on the phone. */
export function toEditableFields(recipe: Recipe) {
  const { title, coverImage, image, summary, material, step, ...others } = recipe.toJS() as RecipeFields
  const { tip, quantity, unit, communityId, classify } = others
  const steps = step.filter(({ image, text }) => image || text).map(({ localUri, ...written }) => written)
  return { title, coverImage, image, summary, material, step: steps, tip, quantity, unit, communityId, classify }
}

export function toRequestBody(recipe: Recipe, contentId: string | number) {
  const { classify, ...written } = toEditableFields(recipe)
  const quantity = written.quantity || 0
  const communityId = written.communityId || 0
  const body = { contentId, ...written, quantity, communityId, classifyId: classify[2]?.classifyId }
  // Form data can't contain null: the server would read it as the word "null".
  return JSON.parse(JSON.stringify(body, (_, member) => member ?? '')) as object
}
