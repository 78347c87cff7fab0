import type { MaterialTip, RecipeMaterial, RecipeRecord } from '@/view/pages/recipe/recipeTypes'
import { type Answers, type Call, Refusal } from '../../call'
import type { Fields } from '../../fields'
import { keepFile } from '../../files'
import { poster } from '../../pictures/addresses'
import { drawShareCard } from '../../pictures/shareCard'
import { kinds, type Recipe } from '../../records'
import { classifyPath } from '../../shared/classify'
import { noteVisit } from '../../shared/history'
import { contentAt, contentOfKindAt, contentsOf, ownContentAt, publishedRecipes, related } from '../../shared/lookup'
import { whoDid } from '../../shared/marks'
import { notify } from '../../shared/notices'
import { newPost } from '../../shared/post'
import { authorOf, contentRow, memberRow, visitorState } from '../../shared/rows'
import { hoursAgo } from '../../shared/time'
import { earn } from '../../shared/wallet'
import { scaleAmount } from './amounts'

const DRAFT = 1
const PUBLISHED = 2

/** The recipe with its surroundings, and its amounts for the number of servings asked for. */
function recipeRecord(call: Call): RecipeRecord {
  const recipe = contentOfKindAt(call, kinds.recipe)
  if (recipe.state === DRAFT && recipe.clientId !== call.visitor?.clientId) throw new Refusal('该食谱还没有发布')
  recipe.visitNum++
  noteVisit(call, recipe.contentId)

  const quantity = call.number('quantity') || recipe.quantity
  const material = recipe.material.map(({ weight, ...row }) => ({
    ...row,
    weight: recipe.quantity ? scaleAmount(weight, quantity / recipe.quantity) : weight,
  }))
  const dishes = contentsOf(call, kinds.dish).filter(({ recipeId }) => recipeId === recipe.contentId)
  const [category] = recipe.classify
  const others = publishedRecipes(call).filter(
    ({ contentId, classify }) => contentId !== recipe.contentId && classify[0]?.classifyId === category?.classifyId,
  )
  return {
    ...recipe,
    ...authorOf(call, recipe.clientId),
    coverTitle: recipe.title,
    coverSummary: recipe.summary,
    quantity,
    material,
    visitClient: visitorState(call, recipe),
    dish: { count: dishes.length, data: dishes.slice(0, 10).map((dish) => contentRow(call, dish)) },
    recipe: others.slice(0, 8).map((other) => contentRow(call, other)),
    experience: related(contentsOf(call, kinds.article), recipe.title)
      .slice(0, 3)
      .map((article) => contentRow(call, article)),
    classifyRecommend: [{ classifyRecommendId: 1, image: poster('mall', 690, 230), link: '/mall' }],
    likeRecipeClient: whoDid(call, 'like', recipe.contentId).map((member) => memberRow(call, member)),
    rewardRecipeClient: whoDid(call, 'reward', recipe.contentId).map((member) => memberRow(call, member)),
    isActivityComponentDraft: recipe.activityContentId ? { activityContentId: recipe.activityContentId } : undefined,
  }
}

const textIn = (row: Fields, name: string) => (typeof row[name] === 'string' ? row[name] : '')

function save(call: Call) {
  const recipe = ownContentAt(call, kinds.recipe)
  const material = call.records('material').map(
    (row): RecipeMaterial => ({
      contentRecipeMaterialId: Number(textIn(row, 'contentRecipeMaterialId')) || call.state.nextId++,
      name: textIn(row, 'name'),
      weight: textIn(row, 'weight'),
    }),
  )
  const step = call.records('step').map((row) => ({
    contentRecipeStepId: Number(textIn(row, 'contentRecipeStepId')) || call.state.nextId++,
    contentId: recipe.contentId,
    image: textIn(row, 'image'),
    text: textIn(row, 'text'),
    remark: textIn(row, 'remark'),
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
    classify: classifyPath(call.number('classifyId')),
    material,
    step,
  })
}

function publish(call: Call) {
  const recipe = save(call)
  if (!recipe.title || !recipe.image) throw new Refusal('请先添加食谱名称和封面')
  if (!recipe.material.length || !recipe.step.length) throw new Refusal('请先添加用料和步骤')
  if (recipe.state === PUBLISHED) return
  recipe.state = PUBLISHED
  recipe.createTime = hoursAgo(0)
  earn(call, 'point', 20, '发布食谱')
  notify(call, '发布食谱成功，获得 20 Mulbo')
}

function addRecipe(call: Call) {
  const recipe: Recipe = {
    ...newPost(call, {}),
    type: kinds.recipe,
    state: DRAFT,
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

/** What the recipes of a category are made of. */
function materialTips(call: Call) {
  const recipes = publishedRecipes(call).filter(({ classify }) => classify[2]?.classifyId === call.number('classifyId'))
  const units = recipes.flatMap(({ material }) =>
    material.map(({ name, weight }) => [name, weight.replace(/[\d.]+/, '')]),
  )
  return { data: [...new Map(units as [string, string][])].map(([name, unit]): MaterialTip => ({ name, unit })) }
}

export const recipeAnswers: Answers = {
  'GET /recipe/get': (call) => ({ recipe: recipeRecord(call) }),
  'GET /recipe/getmaterialtip': materialTips,
  'POST /recipe/add': addRecipe,
  'POST /recipe/mod': (call) => void save(call),
  'POST /recipe/publish': publish,
  'POST /recipe/del': (call) => void call.state.contents.delete(ownContentAt(call, kinds.recipe).contentId),
  'POST /content/makeShareCard': (call) => {
    const content = contentAt(call)
    const card = drawShareCard(content, authorOf(call, content.clientId).clientName, call.state.files)
    return `/cdn/${keepFile(call.state, 'image/svg+xml', Buffer.from(card))}?750X1100`
  },
}
