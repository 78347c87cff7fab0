import type { CategoryBlockData, CategoryBlockItemRow } from '@/view/pages/home/homeTypes'
import { getPresetBannerUrl, getSceneUrl, getTileUrl } from '../../pictures/pictureUrls'

const TITLED_BANNER_TYPE = 1
const ICON_GRID_TYPE = 2
const HORIZONTAL_LIST_TYPE = 3
const PLAIN_BANNER_TYPE = 4

type BlockItem = [title: string, link: string, image: string]

const sampleBlocks: [style: number, title: string, moreLink: string, entries: BlockItem[]][] = [
  [
    TITLED_BANNER_TYPE,
    '',
    '',
    [
      ['新手 7 天入门', '/newbie', getPresetBannerUrl('newbie')],
      ['面包课开班啦', '/lesson?contentId=8502', getPresetBannerUrl('bread')],
      ['月饼季提前学', '/collection/9008', getPresetBannerUrl('mooncake')],
    ],
  ],
  [
    ICON_GRID_TYPE,
    '',
    '',
    [
      ['食谱分类', '/classify', getTileUrl('cake-vanilla', 0)],
      ['新手入门', '/newbie', getTileUrl('cookie', 1)],
      ['每日签到', '/signinWheel', getTileUrl('calendar', 2)],
      ['烘焙视频', '/classify/video', getTileUrl('clapper-board', 3)],
      ['精选食单', '/allRecipeCollection', getTileUrl('books', 4)],
      ['达人榜单', '/rank', getTileUrl('trophy', 5)],
      ['随便看看', '/rand/recipe', getTileUrl('sparkles', 6)],
      ['好物兑换', '/mall', getTileUrl('shopping-bags', 7)],
    ],
  ],
  [
    HORIZONTAL_LIST_TYPE,
    '本周食单',
    '/allRecipeCollection',
    [
      ['草莓季限定', '/collection/9006', getSceneUrl(['tart-berry', 'strawberry', 'blossom'], 4, 640, 640)],
      ['不用烤箱的甜品', '/collection/9002', getSceneUrl(['glass-lemon', 'mango', 'spoon'], 12, 640, 640)],
      ['周末电影夜', '/collection/9009', getSceneUrl(['pizza', 'tomato', 'cheese-wedge'], 12, 640, 640)],
      ['下午茶三件套', '/collection/9007', getSceneUrl(['roll-matcha', 'strawberry', 'teapot'], 9, 640, 640)],
      ['芝士控请进', '/collection/9010', getSceneUrl(['basque-vanilla', 'cheese-wedge', 'egg'], 20, 640, 640)],
    ],
  ],
  [PLAIN_BANNER_TYPE, '', '', [['晒作业', '/allActivity', getPresetBannerUrl('challenge', 690, 230)]]],
  [
    PLAIN_BANNER_TYPE,
    '',
    '',
    [
      ['签到', '/signinWheel', getPresetBannerUrl('sign', 690, 230)],
      ['直播', '/live', getPresetBannerUrl('live', 690, 230)],
    ],
  ],
]

/** The banners, icons and lists above the feed on the home page. */
export const homeBlocks = sampleBlocks.map(
  ([style, title, moreLink, entries], b): CategoryBlockData => ({
    categoryId: b + 1,
    style,
    title,
    moreLink,
    item: entries.map(
      ([title, link, image], i): CategoryBlockItemRow => ({
        categoryItemId: (b + 1) * 100 + i,
        recipeContentId: 0,
        title,
        link,
        image,
      }),
    ),
  }),
)
