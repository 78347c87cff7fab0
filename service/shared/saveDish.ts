import { type ApiCall, RequestError } from '../apiCall'
import { getSceneUrl } from '../pictures/pictureUrls'
import { contentTypes, type Dish } from '../records'
import { createContentFields } from './contentFields'
import { getRequestedOwnContent } from './lookup'

/** Creates a dish from the request's fields, or updates an existing one if the request has its `contentId`. */
export function saveDish(call: ApiCall) {
  const words = { title: call.text('title'), summary: call.text('introduce'), images: call.texts('image') }
  if (!words.images.length && !words.summary.trim()) throw new RequestError('请上传图片')
  // A dish can be just a text, e.g. a wish for an activity. Add a sample picture, since lists show one for each dish.
  const [image = getSceneUrl(['moon-cake', 'sparkles'], words.summary.length)] = words.images
  const belongs = { recipeId: call.number('parentContentId') || undefined, communityId: call.number('communityId') }
  if (call.number('contentId'))
    return Object.assign(getRequestedOwnContent(call, contentTypes.dish), words, belongs, { image, coverImage: image })
  const dish: Dish = {
    ...createContentFields(call, { ...words, images: [image] }),
    ...words,
    ...belongs,
    type: contentTypes.dish,
  }
  call.state.contents.set(dish.contentId, dish)
  return dish
}
