import { type ApiCall, RequestError } from '../apiCall'
import { getSceneUrl } from '../pictures/pictureUrls'
import { contentTypes, type Dish } from '../records'
import { createContentFields } from './contentFields'
import { getRequestedOwnContent } from './lookup'

/**
 * Creates a dish (a post about a finished bake) from the request's fields. If the request has the `contentId` of a
 * dish, updates that dish instead.
 */
export function saveDish(call: ApiCall) {
  const dishFields = { title: call.text('title'), summary: call.text('introduce'), images: call.texts('image') }
  if (!dishFields.images.length && !dishFields.summary.trim()) throw new RequestError('请上传图片')
  // A dish can be just a text, e.g. a wish for an activity. Add a sample picture, since lists show one for each dish.
  const [image = getSceneUrl(['moon-cake', 'sparkles'], dishFields.summary.length)] = dishFields.images
  const linkFields = { recipeId: call.number('parentContentId') || undefined, communityId: call.number('communityId') }
  if (call.number('contentId'))
    return Object.assign(getRequestedOwnContent(call, contentTypes.dish), dishFields, linkFields, {
      image,
      coverImage: image,
    })
  const dish: Dish = {
    ...createContentFields(call, { ...dishFields, images: [image] }),
    ...dishFields,
    ...linkFields,
    type: contentTypes.dish,
  }
  call.state.contents.set(dish.contentId, dish)
  return dish
}
