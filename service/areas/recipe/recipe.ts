import { scaleAmount } from '@/view/pages/learn/materials/amounts'
import type { MaterialTip, RecipeMaterial, RecipeRecord } from '@/view/pages/recipe/recipeTypes'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import type { RequestFields } from '../../fields'
import { storeFile } from '../../files'
import { getPresetBannerUrl } from '../../pictures/pictureUrls'
import { drawShareCard } from '../../pictures/shareCard'
import { contentTypes, type Recipe, recipeStates } from '../../records'
import { getCategoryPath } from '../../shared/categories'
import { createContentFields } from '../../shared/contentFields'
import { addToHistory } from '../../shared/history'
import {
  getContents,
  getPublishedRecipes,
  getRequestedContent,
  getRequestedContentOfType,
  getRequestedOwnContent,
  sortBySimilarity,
} from '../../shared/lookup'
import { getMembersWithMark } from '../../shared/marks'
import { setNotice } from '../../shared/notices'
import { getAuthorFields, getUserReactions, toContentRow, toMemberRow } from '../../shared/rows'
import { formatHoursAgo } from '../../shared/time'
import { earn } from '../../shared/wallet'

/**
 * Returns the requested recipe for the recipe page, with members' posts about baking it, similar recipes, and articles.
 * The amounts of the ingredients are calculated for the `quantity` in the request.
 */
function getRecipeRecord(call: ApiCall): RecipeRecord {
  const recipe = getRequestedContentOfType(call, contentTypes.recipe)
  if (recipe.state === recipeStates.draft && recipe.clientId !== call.visitor?.clientId)
    throw new RequestError('该食谱还没有发布')
  recipe.visitNum++
  addToHistory(call, recipe.contentId)

  const quantity = call.number('quantity') || recipe.quantity
  const material = recipe.material.map(({ weight, ...row }) => ({
    ...row,
    weight: recipe.quantity ? scaleAmount(weight, quantity / recipe.quantity) : weight,
  }))
  const dishes = getContents(call, contentTypes.dish).filter(({ recipeId }) => recipeId === recipe.contentId)
  const [category] = recipe.classify
  const others = getPublishedRecipes(call).filter(
    ({ contentId, classify }) => contentId !== recipe.contentId && classify[0]?.classifyId === category?.classifyId,
  )
  return {
    ...recipe,
    ...getAuthorFields(call, recipe.clientId),
    coverTitle: recipe.title,
    coverSummary: recipe.summary,
    quantity,
    material,
    visitClient: getUserReactions(call, recipe),
    dish: { count: dishes.length, data: dishes.slice(0, 10).map((dish) => toContentRow(call, dish)) },
    recipe: others.slice(0, 8).map((other) => toContentRow(call, other)),
    experience: sortBySimilarity(getContents(call, contentTypes.article), recipe.title)
      .slice(0, 3)
      .map((article) => toContentRow(call, article)),
    classifyRecommend: [{ classifyRecommendId: 1, image: getPresetBannerUrl('mall', 690, 230), link: '/mall' }],
    likeRecipeClient: getMembersWithMark(call, 'like', recipe.contentId).map((member) => toMemberRow(call, member)),
    rewardRecipeClient: getMembersWithMark(call, 'reward', recipe.contentId).map((member) => toMemberRow(call, member)),
    isActivityComponentDraft: recipe.activityContentId ? { activityContentId: recipe.activityContentId } : undefined,
  }
}

const getTextField = (row: RequestFields, name: string) => (typeof row[name] === 'string' ? row[name] : '')

function save(call: ApiCall) {
  const recipe = getRequestedOwnContent(call, contentTypes.recipe)
  const material = call.records('material').map(
    (row): RecipeMaterial => ({
      contentRecipeMaterialId: Number(getTextField(row, 'contentRecipeMaterialId')) || call.state.nextId++,
      name: getTextField(row, 'name'),
      weight: getTextField(row, 'weight'),
    }),
  )
  const step = call.records('step').map((row) => ({
    contentRecipeStepId: Number(getTextField(row, 'contentRecipeStepId')) || call.state.nextId++,
    contentId: recipe.contentId,
    image: getTextField(row, 'image'),
    text: getTextField(row, 'text'),
    remark: getTextField(row, 'remark'),
  }))
  return Object.assign(recipe, {
    title: call.text('title'),
    summary: call.text('summary'),
    image: call.text('image'),
    coverImage: call.text('coverImage') || call.text('image'),
    tip: call.text('tip'),
    unit: call.text('unit'),
    quantity: call.number('quantity'),
    communityId: call.number('communityId'),
    classify: getCategoryPath(call.number('classifyId')),
    material,
    step,
  })
}

function publish(call: ApiCall) {
  const recipe = save(call)
  if (!recipe.title || !recipe.image) throw new RequestError('请先添加食谱名称和封面')
  if (!recipe.material.length || !recipe.step.length) throw new RequestError('请先添加用料和步骤')
  if (recipe.state === recipeStates.published) return
  recipe.state = recipeStates.published
  recipe.createTime = formatHoursAgo(0)
  earn(call, 'point', 20, '发布食谱')
  setNotice(call, '发布食谱成功，获得 20 Mulbo')
}

function addRecipe(call: ApiCall) {
  const recipe: Recipe = {
    ...createContentFields(call, {}),
    type: contentTypes.recipe,
    state: recipeStates.draft,
    tip: '',
    quantity: 0,
    unit: '',
    material: [],
    step: [],
    classify: [],
    communityId: 0,
  }
  call.state.contents.set(recipe.contentId, recipe)
  return recipe.contentId
}

/** Returns the names and units of all ingredients in a category's recipes, as suggestions for the recipe editor. */
function getIngredientSuggestions(call: ApiCall) {
  const recipes = getPublishedRecipes(call).filter(
    ({ classify }) => classify[2]?.classifyId === call.number('classifyId'),
  )
  const units = recipes.flatMap(({ material }) =>
    material.map(({ name, weight }) => [name, weight.replace(/[\d.]+/, '')]),
  )
  return { data: [...new Map(units as [string, string][])].map(([name, unit]): MaterialTip => ({ name, unit })) }
}

export const recipeHandlers: RequestHandlers = {
  'GET /recipe/get': (call) => ({ recipe: getRecipeRecord(call) }),
  'GET /recipe/getmaterialtip': getIngredientSuggestions,
  'POST /recipe/add': addRecipe,
  'POST /recipe/mod': (call) => void save(call),
  'POST /recipe/publish': publish,
  'POST /recipe/del': (call) =>
    void call.state.contents.delete(getRequestedOwnContent(call, contentTypes.recipe).contentId),
  'POST /content/makeShareCard': (call) => {
    const content = getRequestedContent(call)
    const card = drawShareCard(content, getAuthorFields(call, content.clientId).clientName, call.state.files)
    return `/cdn/${storeFile(call.state, 'image/svg+xml', Buffer.from(card))}?750X1100`
  },
}
