import type { ApiCall, RequestHandlers } from '../../apiCall'
import { contentTypes } from '../../records'
import { getContents, getRequestedContentOfType, getRequestedOwnContent } from '../../shared/lookup'
import { getMembersWithMark, hasMark, setMark } from '../../shared/marks'
import { toContentRow, toMemberRow } from '../../shared/rows'
import { saveDish } from '../../shared/saveDish'

function getDishRecord(call: ApiCall) {
  const dish = getRequestedContentOfType(call, contentTypes.dish)
  dish.visitNum++
  return {
    ...toContentRow(call, dish),
    parentContentId: dish.recipeId ?? 0,
    likeDishClient: getMembersWithMark(call, 'like', dish.contentId).map((member) => toMemberRow(call, member)),
    rewardDishClient: getMembersWithMark(call, 'reward', dish.contentId).map((member) => toMemberRow(call, member)),
  }
}

function paginateDishesOfRecipe(call: ApiCall) {
  const dishes = getContents(call, contentTypes.dish).filter(({ recipeId }) => recipeId === call.number('contentId'))
  return call.paginate(dishes, (dish) => toContentRow(call, dish))
}

export const dishHandlers: RequestHandlers = {
  'GET /dish/get': (call) => ({ dish: getDishRecord(call) }),
  'GET /dish/getAll': (call) => ({ dish: paginateDishesOfRecipe(call) }),
  'POST /dish/add': (call) => saveDish(call).contentId,
  'POST /dish/mod': (call) => void saveDish(call),
  'POST /dish/del': (call) =>
    void call.state.contents.delete(getRequestedOwnContent(call, contentTypes.dish).contentId),

  'POST /recipe/isFirstMark': (call) => ({
    isFirstMark: !hasMark(call, 'recipe/mark', call.number('contentId')),
    clientId: call.member.clientId,
  }),
  'POST /recipe/setMark': (call) =>
    setMark(call, 'recipe/mark', getRequestedContentOfType(call, contentTypes.recipe).contentId, true),
}
