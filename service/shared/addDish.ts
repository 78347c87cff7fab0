import { type Call, Refusal } from '../call'
import { type Dish, kinds } from '../records'
import { newPost } from './post'

/** Posts the dish that a form sends. */
export function addDish(call: Call) {
  const words = { title: call.text('title'), summary: call.text('introduce'), images: call.texts('image') }
  if (!words.images.length) throw new Refusal('请上传图片')
  const belongs = { recipeId: call.number('parentContentId') || undefined, communityId: call.number('communityId') }
  const dish: Dish = { ...newPost(call, words), ...words, ...belongs, type: kinds.dish }
  call.state.contents.set(dish.contentId, dish)
  return dish
}
