import type { Answers, Call } from '../../call'
import { kinds } from '../../records'
import { addDish } from '../../shared/addDish'
import { contentOfKindAt, contentsOf, ownContentAt } from '../../shared/lookup'
import { has, setMark, whoDid } from '../../shared/marks'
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

/** What people have baked from a recipe. */
function dishesOfRecipe(call: Call) {
  const dishes = contentsOf(call, kinds.dish).filter(({ recipeId }) => recipeId === call.number('contentId'))
  return call.page(dishes, (dish) => contentRow(call, dish))
}

export const dishAnswers: Answers = {
  'GET /dish/get': (call) => ({ dish: dishRecord(call) }),
  'GET /dish/getAll': (call) => ({ dish: dishesOfRecipe(call) }),
  'POST /dish/add': (call) => addDish(call).contentId,
  'POST /dish/mod': (call) => void addDish(call),
  'POST /dish/del': (call) => void call.state.contents.delete(ownContentAt(call, kinds.dish).contentId),

  'POST /recipe/isFirstMark': (call) => ({
    isFirstMark: !has(call, 'recipe/mark', call.number('contentId')),
    clientId: call.member.clientId,
  }),
  'POST /recipe/setMark': (call) => setMark(call, 'recipe/mark', contentOfKindAt(call, kinds.recipe).contentId, true),
}
