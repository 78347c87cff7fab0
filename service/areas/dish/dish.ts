import { type Answers, type Call, Refusal } from '../../call'
import { type Dish, kinds } from '../../records'
import { contentOfKindAt, contentsOf, ownContentAt } from '../../shared/lookup'
import { whoDid } from '../../shared/marks'
import { newPost } from '../../shared/post'
import { contentRow, memberRow } from '../../shared/rows'

function dishRecord(call: Call) {
  const dish = contentOfKindAt(call, kinds.dish)
  dish.visitNum++
  return {
    ...contentRow(call, dish),
    parentContentId: dish.recipeId ?? 0,
    likeDishClient: whoDid(call, 'like', dish.contentId).map((member) => memberRow(call, member)),
    rewardDishClient: whoDid(call, 'reward', dish.contentId).map((member) => memberRow(call, member)),
  }
}

/** What the form of a dish sends. */
function readDish(call: Call) {
  const images = call.texts('image')
  const [title, summary] = [call.text('title'), call.text('introduce')]
  if (!images.length) throw new Refusal('请上传图片')
  const recipeId = call.number('parentContentId') || undefined
  return { title, summary, images, recipeId, communityId: call.number('communityId') }
}

function change(call: Call) {
  const { images, ...words } = readDish(call)
  const dish = ownContentAt(call, kinds.dish)
  Object.assign(dish, { ...words, images, image: images[0], coverImage: images[0] })
  return dish.contentId
}

/** Posts a dish, or changes the one that the request names. */
function add(call: Call) {
  if (call.number('contentId')) return change(call)
  const words = readDish(call)
  const dish: Dish = { ...newPost(call, words), ...words, type: kinds.dish }
  call.state.contents.set(dish.contentId, dish)
  return dish.contentId
}

/** What people have baked from a recipe. */
function dishesOfRecipe(call: Call) {
  const dishes = contentsOf(call, kinds.dish).filter(({ recipeId }) => recipeId === call.number('contentId'))
  return call.page(dishes, (dish) => contentRow(call, dish))
}

export const dishAnswers: Answers = {
  'GET /dish/get': (call) => ({ dish: dishRecord(call) }),
  'GET /dish/getAll': (call) => ({ dish: dishesOfRecipe(call) }),
  'POST /dish/add': add,
  'POST /dish/mod': (call) => void change(call),
  'POST /dish/del': (call) => void call.state.contents.delete(ownContentAt(call, kinds.dish).contentId),
}
