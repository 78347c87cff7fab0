import { type Call, Refusal } from '../call'
import { scene } from '../pictures/addresses'
import { type Dish, kinds } from '../records'
import { ownContentAt } from './lookup'
import { newPost } from './post'

/** Posts the dish that a form sends, or changes the one that it names. */
export function addDish(call: Call) {
  const words = { title: call.text('title'), summary: call.text('introduce'), images: call.texts('image') }
  if (!words.images.length && !words.summary.trim()) throw new Refusal('请上传图片')
  // A wish may be words alone. Lists show it with a picture all the same.
  const [image = scene(['moon-cake', 'sparkles'], words.summary.length)] = words.images
  const belongs = { recipeId: call.number('parentContentId') || undefined, communityId: call.number('communityId') }
  if (call.number('contentId'))
    return Object.assign(ownContentAt(call, kinds.dish), words, belongs, { image, coverImage: image })
  const dish: Dish = { ...newPost(call, { ...words, images: [image] }), ...words, ...belongs, type: kinds.dish }
  call.state.contents.set(dish.contentId, dish)
  return dish
}
