import type { AdLink } from '@/view/pages/dish/master/recommendMasterModel'
import type { ApiCall } from '../../apiCall'
import { getPresetBannerUrl, getTileUrl } from '../../pictures/pictureUrls'
import { getPublishedRecipes } from '../../shared/lookup'
import { toContentRow } from '../../shared/rows'

/** The list of recommended recipes shows this many large cards before each small one. */
const LARGE_CARDS_PER_SMALL_CARD = 3

const createAdItem = (adLinkItemId: number, title: string, link: string, image: string) => ({
  adLinkItemId,
  title,
  link,
  image,
})

/** Banners and link grids that the app inserts between the recipe cards. */
const adLink: AdLink[] = [
  {
    adLinkId: 1,
    type: 1,
    style: 1,
    title: '',
    item: [
      createAdItem(11, '面包课开班啦', '/lesson?contentId=8502', getPresetBannerUrl('bread')),
      createAdItem(12, '签到', '/signinWheel', getPresetBannerUrl('sign')),
    ],
  },
  {
    adLinkId: 2,
    type: 1,
    style: 2,
    title: '逛逛别处',
    item: [
      createAdItem(21, '食谱分类', '/classify', getTileUrl('cake-vanilla', 0)),
      createAdItem(22, '烘焙视频', '/classify/video', getTileUrl('clapper-board', 3)),
      createAdItem(23, '达人榜单', '/rank', getTileUrl('trophy', 5)),
      createAdItem(24, '好物兑换', '/mall', getTileUrl('shopping-bags', 7)),
    ],
  },
]

/** `style` is 1 for a small card, 2 for a large one. */
export function paginateRecommendedRecipes(call: ApiCall) {
  const recipes = getPublishedRecipes(call).map((recipe, i) => ({
    recipe,
    style: i % (LARGE_CARDS_PER_SMALL_CARD + 1) === LARGE_CARDS_PER_SMALL_CARD ? 1 : 2,
  }))
  return { ...call.paginate(recipes, ({ recipe, style }) => ({ ...toContentRow(call, recipe), style })), adLink }
}
