import type { CategoryItemRow, CategoryRow } from '@/view/pages/home/homeTypes'
import { poster, scene, tile } from '../../pictures/addresses'

const PAGE_DOTS = 1
const ICON_GRID = 2
const HORIZONTAL_LIST = 3
const PLAIN_BANNER = 4

type Entry = [title: string, link: string, image: string]

const blocks: [style: number, title: string, moreLink: string, entries: Entry[]][] = [
  [
    PAGE_DOTS,
    '',
    '',
    [
      ['新手 7 天入门', '/newbie', poster('newbie')],
      ['面包课开班啦', '/lesson?contentId=8502', poster('bread')],
      ['月饼季提前学', '/collection/9008', poster('mooncake')],
    ],
  ],
  [
    ICON_GRID,
    '',
    '',
    [
      ['食谱分类', '/classify', tile('cake-vanilla', 0)],
      ['新手入门', '/newbie', tile('cookie', 1)],
      ['每日签到', '/signinWheel', tile('calendar', 2)],
      ['烘焙视频', '/classify/video', tile('clapper-board', 3)],
      ['精选食单', '/allRecipeCollection', tile('books', 4)],
      ['达人榜单', '/rank', tile('trophy', 5)],
      ['随便看看', '/rand/recipe', tile('sparkles', 6)],
      ['好物兑换', '/mall', tile('shopping-bags', 7)],
    ],
  ],
  [
    HORIZONTAL_LIST,
    '本周食单',
    '/allRecipeCollection',
    [
      ['草莓季限定', '/collection/9006', scene(['tart-berry', 'strawberry', 'blossom'], 4, 640, 640)],
      ['不用烤箱的甜品', '/collection/9002', scene(['glass-lemon', 'mango', 'spoon'], 17, 640, 640)],
      ['周末电影夜', '/collection/9009', scene(['pizza', 'tomato', 'cheese-wedge'], 12, 640, 640)],
      ['下午茶三件套', '/collection/9007', scene(['roll-matcha', 'strawberry', 'teapot'], 9, 640, 640)],
      ['芝士控请进', '/collection/9010', scene(['basque-vanilla', 'cheese-wedge', 'egg'], 20, 640, 640)],
    ],
  ],
  [PLAIN_BANNER, '', '', [['晒作业', '/allActivity', poster('challenge', 690, 230)]]],
  [
    PLAIN_BANNER,
    '',
    '',
    [
      ['签到', '/signinWheel', poster('sign', 690, 230)],
      ['直播', '/live', poster('live', 690, 230)],
    ],
  ],
]

/** The top of the home page. */
export const homeBlocks = blocks.map(
  ([style, title, moreLink, entries], b): CategoryRow => ({
    categoryId: b + 1,
    style,
    title,
    moreLink,
    item: entries.map(
      ([title, link, image], i): CategoryItemRow => ({
        categoryItemId: (b + 1) * 100 + i,
        recipeContentId: 0,
        title,
        link,
        image,
      }),
    ),
  }),
)
