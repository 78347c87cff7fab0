import type { PointShopCategory, PointShopCategoryItem } from '@/view/pages/mall/home/mallTypes'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { getBannerUrl, getPresetBannerUrl, getSceneUrl } from '../../pictures/pictureUrls'
import type { Scene } from '../../pictures/scenes'
import { getBalance } from '../../shared/wallet'
import { createStateGetter } from '../../stateGetters'

const FIRST_ID = 16_001

const sampleGoods: [title: string, price: number, quantity: number, picture: Scene][] = [
  ['曲奇裱花嘴 6 件套', 200, 36, ['nozzles-vanilla', 'cookie', 'butter']],
  ['电子厨房秤', 680, 12, ['scale', 'egg', 'butter']],
  ['烤箱温度计', 320, 20, ['thermometer', 'bread']],
  ['不锈钢打蛋盆', 1200, 8, ['bowl-vanilla', 'egg', 'glass-of-milk']],
  ['面包锯齿刀', 1500, 5, ['breadKnife', 'butter']],
  ['烘焙计时器', 260, 0, ['alarm-clock', 'cupcake']],
  ['家用小烤箱', 10_000, 3, ['oven-vanilla', 'cookie']],
  ['厨师机', 15_800, 1, ['mixer', 'butter', 'egg']],
  ['《一炉好面包》', 450, 18, ['books', 'croissant', 'hot-beverage']],
]

/** The goods that members can exchange for points, with the number left in stock. */
const getAllGoods = createStateGetter(() =>
  sampleGoods.map(([title, price, quantity, picture], place) => ({
    title,
    price,
    quantity,
    id: FIRST_ID + place,
    images: [0, 1, 2].map((seed) => getSceneUrl(picture, FIRST_ID + place + 20 * seed, 750, 750)),
  })),
)
type Goods = ReturnType<typeof getAllGoods>[number]

export function getRequestedItem(call: ApiCall) {
  const goods = getAllGoods(call).find(({ id }) => id === call.number('pointShopItemId'))
  if (!goods) throw new RequestError('商品已下架')
  return goods
}

const getPointBalance = ({ state, visitor: member }: ApiCall) => (member ? getBalance({ state, member }, 'point') : 0)

const toGoodsTile = ({ id, title, price, quantity, images }: Goods): PointShopCategoryItem => ({
  categoryItemId: id,
  title,
  quantity,
  point: price,
  image: images[0],
  link: `/mall/item?contentId=${id}`,
})

/** A link on the mall's start page: a banner if it has a picture, otherwise a line of text. */
const createLinkItem = (categoryItemId: number, title: string, link: string, image = ''): PointShopCategoryItem => ({
  categoryItemId,
  title,
  link,
  image,
  point: 0,
})

function createMallSections(call: ApiCall): PointShopCategory[] {
  const goods = getAllGoods(call).map(toGoodsTile)
  const banners = [
    createLinkItem(1, '签到', '/signinWheel', getPresetBannerUrl('sign', 750, 320)),
    createLinkItem(
      2,
      '一起拼团',
      '/groupbuy/16201',
      getBannerUrl('一起拼更便宜', '硅胶揉面垫 39 元', ['mat', 'butter'], 750, 320),
    ),
    createLinkItem(
      4,
      '众筹',
      '/item/16103?type=crowdfunding',
      getBannerUrl('手作果酱众筹', '低糖慢熬，三种口味', ['jam-velvet', 'strawberry'], 750, 320),
    ),
  ]
  const notices = [createLinkItem(3, '每周三统一发货，节假日顺延', '/notice/10130')]
  return [
    { categoryId: 1, style: 1, title: '', item: banners },
    { categoryId: 2, style: 2, title: '', item: notices },
    { categoryId: 3, style: 3, title: '热门兑换', item: goods.slice(0, 5) },
    { categoryId: 4, style: 3, title: '攒一攒，换大件', item: goods.slice(5) },
  ]
}

export const goodsHandlers: RequestHandlers = {
  'GET /index/pointShop': (call) => ({ category: createMallSections(call), trueTotalPoint: getPointBalance(call) }),

  'GET /point/getItem': (call) => {
    const { id, title, price, quantity, images } = getRequestedItem(call)
    return {
      item: {
        title,
        quantity,
        point: price,
        link: '/notice/10131',
        images: images.map((image, place) => ({ pointShopItemImageId: 10 * id + place, image })),
      },
      address: call.visitor?.delivery ?? { receiver: '', phone: '', address: '' },
      trueTotalPoint: getPointBalance(call),
    }
  },
}
