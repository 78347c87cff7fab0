import type { PointShopCategory, PointShopCategoryItem } from '@/view/pages/mall/home/mallTypes'
import { type Answers, type Call, Refusal } from '../../call'
import { ownState } from '../../ownState'
import { banner, poster, scene } from '../../pictures/addresses'
import type { Scene } from '../../pictures/scenes'
import { balance } from '../../shared/wallet'

const FIRST_ID = 16_001

const sampleGoods: [title: string, price: number, quantity: number, picture: Scene][] = [
  ['曲奇裱花嘴 6 件套', 200, 36, ['cookie', 'butter', 'jar']],
  ['电子厨房秤', 680, 12, ['balance-scale', 'egg', 'butter']],
  ['烤箱温度计', 320, 20, ['thermometer', 'bread']],
  ['不锈钢打蛋盆', 1200, 8, ['bowl-with-spoon', 'egg', 'glass-of-milk']],
  ['面包锯齿刀', 1500, 5, ['kitchen-knife', 'baguette-bread']],
  ['烘焙计时器', 260, 0, ['alarm-clock', 'cupcake']],
  ['家用小烤箱', 10_000, 3, ['oven-vanilla', 'cookie']],
  ['厨师机', 15_800, 1, ['dough-vanilla', 'butter', 'egg']],
  ['《一炉好面包》', 450, 18, ['books', 'croissant', 'hot-beverage']],
]

/** What the mall has on its shelves. */
const goodsIn = ownState(() =>
  sampleGoods.map(([title, price, quantity, picture], place) => ({
    title,
    price,
    quantity,
    id: FIRST_ID + place,
    images: [0, 1, 2].map((seed) => scene(picture, FIRST_ID + place + 20 * seed, 750, 750)),
  })),
)
type Goods = ReturnType<typeof goodsIn>[number]

/** The goods that the request names. */
export function goodsAt(call: Call) {
  const goods = goodsIn(call).find(({ id }) => id === call.number('pointShopItemId'))
  if (!goods) throw new Refusal('商品已下架')
  return goods
}

const spendable = ({ state, visitor: member }: Call) => (member ? balance({ state, member }, 'point') : 0)

const toTile = ({ id, title, price, quantity, images }: Goods): PointShopCategoryItem => ({
  categoryItemId: id,
  title,
  quantity,
  point: price,
  image: images[0],
  link: `/mall/item?contentId=${id}`,
})

/** A banner, or a notice. */
const pointer = (categoryItemId: number, title: string, link: string, image = ''): PointShopCategoryItem => ({
  categoryItemId,
  title,
  link,
  image,
  point: 0,
})

function categories(call: Call): PointShopCategory[] {
  const goods = goodsIn(call).map(toTile)
  const banners = [
    pointer(1, '签到', '/signinWheel', poster('sign', 750, 320)),
    pointer(
      2,
      '一起拼团',
      '/groupbuy/16201',
      banner('一起拼更便宜', '硅胶揉面垫 39 元', ['bread', 'butter'], 750, 320),
    ),
    pointer(
      4,
      '众筹',
      '/item/16103?type=crowdfunding',
      banner('手作果酱众筹', '低糖慢熬，三种口味', ['jar', 'strawberry'], 750, 320),
    ),
  ]
  const notices = [pointer(3, '每周三统一发货，节假日顺延', '/notice/10130')]
  return [
    { categoryId: 1, style: 1, title: '', item: banners },
    { categoryId: 2, style: 2, title: '', item: notices },
    { categoryId: 3, style: 3, title: '热门兑换', item: goods.slice(0, 5) },
    { categoryId: 4, style: 3, title: '攒一攒，换大件', item: goods.slice(5) },
  ]
}

export const goodsAnswers: Answers = {
  'GET /index/pointShop': (call) => ({ category: categories(call), trueTotalPoint: spendable(call) }),

  'GET /point/getItem': (call) => {
    const { id, title, price, quantity, images } = goodsAt(call)
    return {
      item: {
        title,
        quantity,
        point: price,
        link: '/notice/10131',
        images: images.map((image, place) => ({ pointShopItemImageId: 10 * id + place, image })),
      },
      address: call.visitor?.delivery ?? { receiver: '', phone: '', address: '' },
      trueTotalPoint: spendable(call),
    }
  },
}
