import type { GoodsRow } from '@/view/pages/search/items/goods'
import type { RequestHandlers } from '../../apiCall'
import { getSceneUrl } from '../../pictures/pictureUrls'
import type { Scene } from '../../pictures/scenes'
import { filterByKeyword } from '../../shared/keyword'
import { addToSearchHistory } from './keywords'

const FIRST_ID = 13_001

const sampleGoods: [title: string, picture: Scene, price: number, priceBefore?: number][] = [
  ['戚风蛋糕模具 6寸 活底 阳极铝', ['tin-vanilla'], 29.9, 45],
  ['戚风蛋糕模具 8寸 中空烟囱', ['tin-vanilla'], 36.8],
  ['吐司模具 450克 带盖不沾', ['bread'], 42, 58],
  ['硅胶麦芬模具 12连', ['muffin'], 19.9, 25],
  ['发酵黄油 454克', ['butter'], 48, 56],
  ['片状黄油 开酥专用 1公斤', ['croissant', 'butter'], 88],
  ['家用烤箱 38升 上下独立控温', ['oven-vanilla', 'cookie'], 399, 499],
  ['烤箱温度计 不锈钢', ['thermometer'], 15.8],
  ['裱花嘴 24件套 送裱花袋', ['nozzles-vanilla'], 22.5, 39],
  ['低筋面粉 2.5公斤 蛋糕粉', ['dough-vanilla'], 26.9],
  ['高筋面粉 5公斤 面包粉', ['bread', 'salt'], 45.9, 52],
  ['抹茶粉 100克 烘焙用', ['roll-matcha'], 32],
  ['电子厨房秤 精确到0.1克', ['scale'], 25.9, 35],
  ['月饼模具 50克 六花片', ['moon-cake'], 16.9],
]

const goodsRows = sampleGoods.map(
  ([title, picture, price, priceBefore = price], i): GoodsRow => ({
    taobaoItemId: FIRST_ID + i,
    clickUrl: `https://example.com/item/${FIRST_ID + i}`,
    pictUrl: getSceneUrl(picture, i, 600, 600),
    title,
    volume: 120 + ((i * 7919) % 9000),
    zkFinalPrice: price,
    reservePrice: priceBefore,
  }),
)

export const goodsHandlers: RequestHandlers = {
  'GET /item/getByKeyword': (call) => {
    addToSearchHistory(call, 'goods')
    return call.paginate(
      filterByKeyword(call, goodsRows, ({ title }) => title),
      (row) => row,
    )
  },
}
