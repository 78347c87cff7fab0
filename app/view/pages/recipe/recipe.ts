import { List } from 'immutable'
import { linkRow } from '@/components/content/contentItem'
import type { RowKey } from '@/core/list/PageHelper'
import { type Immutable, type Rec, toImmutable } from '@/core/util/immutable'
import { uniqueNum } from '@/core/util/uniqueNum'
import type { RecipeMaterial, RecipeRecord, RecipeStep } from './recipeTypes'

export interface StepItem extends RecipeStep {
  key: RowKey
  /** A picked picture that is not uploaded yet. */
  localUri?: string
}

const keyed = <Row extends object>(rows: Row[], id: keyof Row) =>
  rows.map((row) => ({ ...row, key: row[id] as RowKey }))

const toClient = ({ clientId }: { clientId: number }) => ({ clientId, key: clientId, link: `/client/${clientId}` })

/** Gives every row its key, and a link to those that lead somewhere. */
const complete = (recipe: RecipeRecord, servings = '') => ({
  ...recipe,
  key: recipe.contentId,
  /** The number of servings that the reader has asked for; "" shows the amounts as the author wrote them. */
  servings,
  material: keyed(recipe.material, 'contentRecipeMaterialId') as MaterialItem[],
  step: keyed(recipe.step, 'contentRecipeStepId') as StepItem[],
  dish: { ...recipe.dish, data: recipe.dish.data.map((row) => linkRow(row)) },
  recipe: recipe.recipe.map((row) => linkRow(row)),
  experience: recipe.experience.map((row) => linkRow(row)),
  classifyRecommend: keyed(recipe.classifyRecommend, 'classifyRecommendId'),
  advertisements: recipe.advertisements && keyed(recipe.advertisements, 'advertisementId'),
  likeRecipeClient: recipe.likeRecipeClient.map(toClient),
  rewardRecipeClient: recipe.rewardRecipeClient.map(toClient),
})

export type RecipeFields = ReturnType<typeof complete>
/** A recipe as the screens hold it. */
export type Recipe = Immutable<RecipeFields>
export type RecipeMembers = Recipe extends Rec<infer Members> ? Members : never

const emptyRecord: RecipeRecord = {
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

/** Stands for a recipe that has not come yet: it has no id and no author. */
export const emptyRecipe: Recipe = toImmutable(complete(emptyRecord))

const LISTS = [
  'step',
  'material',
  'classifyRecommend',
  'experience',
  'recipe',
  'likeRecipeClient',
  'rewardRecipeClient',
] as const

/** Nothing when the service has left out a list that the screens need. Other members that it leaves out are empty. */
export function toRecipe(record?: RecipeRecord, servings?: string): RecipeFields | undefined {
  if (!record?.dish?.data || LISTS.some((name) => !record[name])) return
  const given = Object.fromEntries(Object.entries(record).filter(([, member]) => member !== null))
  const portion = record.unit || record.quantity ? {} : { unit: '份', quantity: 1 }
  return complete({ ...emptyRecord, ...given, ...portion }, servings)
}

const newStep = (localUri?: string): StepItem => ({ key: uniqueNum(), image: '', text: '', localUri })
export const createStep = (localUri?: string) => toImmutable(newStep(localUri))

export interface MaterialItem extends RecipeMaterial {
  key: RowKey
}

export const createMaterial = (name = '', weight = ''): Immutable<MaterialItem> =>
  toImmutable({ key: uniqueNum(), name, weight })

/** There is always a step to write into. */
export const withStep = (recipe: Recipe) =>
  recipe.get('step').isEmpty() ? recipe.set('step', List([createStep()])) : recipe
export const withNewStep = (recipe: RecipeFields) => ({
  ...recipe,
  step: recipe.step.length ? recipe.step : [newStep()],
})

/** What its author has written, for the service or for another run of the app. */
export function toWritten(recipe: Recipe) {
  const { title, coverImage, image, summary, material, step, ...others } = recipe.toJS() as RecipeFields
  const { tip, quantity, unit, communityId, classify } = others
  const steps = step.filter(({ image, text }) => image || text).map(({ localUri, ...written }) => written)
  return { title, coverImage, image, summary, material, step: steps, tip, quantity, unit, communityId, classify }
}

/** The form that saves or publishes a recipe as a whole. */
export function toContentBody(recipe: Recipe, contentId: string | number) {
  const { classify, ...written } = toWritten(recipe)
  const quantity = written.quantity || 0
  const communityId = written.communityId || 0
  const body = { contentId, ...written, quantity, communityId, classifyId: classify[2]?.classifyId }
  // A form has no null: the service would read it as that word.
  return JSON.parse(JSON.stringify(body, (_, member) => member ?? '')) as object
}
