import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'

/** Tells the server that content has been shared or opened, so that it can count this. */
export const contentModel = Models.createClass({
  share: (contentId: number | string) => http.post('/content/share', { contentId }),
  visit: (contentId: number | string) => http.post('/content/visit', { contentId }),
  visitTaobao: (taobaoItemId: number | string) => http.post('/item/visit', { taobaoItemId }),
})
