import type { PromotedItem } from '@/view/pages/mall/promoted/promotedItem'
import { RequestError, type RequestHandlers } from '../../apiCall'
import { getSceneUrl } from '../../pictures/pictureUrls'
import type { Scene } from '../../pictures/scenes'

const FIRST_ID = 16_101

const samplePromotedItems: [title: string, summary: string, payPrice: number, originPrice: number, picture: Scene][] = [
  ['加厚硅胶揉面垫', '防滑带刻度，揉面不沾台面', 39, 59, ['mat', 'egg', 'butter']],
  ['不沾戚风模具 6 寸', '活底好脱模，送油纸 20 张', 45, 79, ['tin-vanilla', 'egg', 'glass-of-milk']],
  ['手作果酱三瓶装', '草莓、蓝莓、柠檬，低糖慢熬', 68, 99, ['jam-velvet', 'strawberry', 'lemon']],
  ['家用厨师机', '5 升大容量，12 分钟出膜', 699, 1099, ['mixer', 'glass-of-milk', 'egg']],
]

const createDescriptionHtml = (summary: string, images: string[]) =>
  `<p style="padding: 10px 15px">${summary}。</p><p><img src="${images[1]}"></p>
  <p style="padding: 10px 15px">由Panquo烘焙老师试用后推荐，店家直接发货，7 天内可以退换。</p><p><img src="${images[2]}"></p>`

/** Products of other shops that Panquo recommends. */
export const promotedItems = samplePromotedItems.map(
  ([coverTitle, coverSummary, payPrice, originPrice, picture], place): PromotedItem => {
    const contentId = FIRST_ID + place
    const images = [0, 1, 2].map((seed) => getSceneUrl(picture, contentId + 20 * seed, 750, 750))
    return {
      contentId,
      coverTitle,
      coverSummary,
      payPrice,
      originPrice,
      coverImage: images[0],
      image: images.map((url, index) => ({ contentItemImageId: 10 * contentId + index, url })),
      description: createDescriptionHtml(coverSummary, images),
      link: `https://example.com/item/${contentId}`,
    }
  },
)

export const promotedHandlers: RequestHandlers = {
  'GET /item/get': (call) => {
    const item = promotedItems.find(({ contentId }) => contentId === call.number('contentId'))
    if (!item) throw new RequestError('商品已下架')
    return item
  },
}
