import type { AdLink } from '@/view/pages/dish/master/recommendMasterModel'
import type { Call } from '../../call'
import { poster, tile } from '../../pictures/addresses'
import { publishedRecipes } from '../../shared/lookup'
import { contentRow } from '../../shared/rows'

/** Every fourth card is a small one. */
const LARGE_CARDS = 3

const item = (adLinkItemId: number, title: string, link: string, image: string) => ({
  adLinkItemId,
  title,
  link,
  image,
})

/** What stands between the cards. */
const adLink: AdLink[] = [
  {
    adLinkId: 1,
    type: 1,
    style: 1,
    title: '',
    item: [
      item(11, '面包课开班啦', '/lesson?contentId=8502', poster('bread')),
      item(12, '签到', '/signinWheel', poster('sign')),
    ],
  },
  {
    adLinkId: 2,
    type: 1,
    style: 2,
    title: '逛逛别处',
    item: [
      item(21, '食谱分类', '/classify', tile('cake-vanilla', 0)),
      item(22, '烘焙视频', '/classify/video', tile('clapper-board', 3)),
      item(23, '达人榜单', '/rank', tile('trophy', 5)),
      item(24, '好物兑换', '/mall', tile('shopping-bags', 7)),
    ],
  },
]

/** Recipes that are worth a large card. */
export function recommendedRecipes(call: Call) {
  const recipes = publishedRecipes(call).map((recipe, i) => ({
    recipe,
    style: i % (LARGE_CARDS + 1) === LARGE_CARDS ? 1 : 2,
  }))
  return { ...call.page(recipes, ({ recipe, style }) => ({ ...contentRow(call, recipe), style })), adLink }
}
