import { getBannerUrl, getSceneUrl } from '../../pictures/pictureUrls'
import type { Scene } from '../../pictures/scenes'

/** A tribe is a group of users with a common interest, such as bread. */
interface SampleTribe {
  tribeId: number
  title: string
  /** The tribe's page shows all recipes in these categories, e.g. "面包" ("bread"). */
  categories: string[]
  picture: Scene
  /** Recommended tools: name, short description, picture, and link to an article that reviews the tool. */
  tools: [name: string, line: string, picture: Scene, link?: string][]
}

export const tribes: SampleTribe[] = [
  {
    tribeId: 1,
    title: '吐司部落',
    categories: ['面包'],
    picture: ['bread', 'butter', 'honey-pot'],
    tools: [
      ['450 克吐司模', '不粘、导热匀，脱模一倒就出', ['bread', 'butter', 'glass-of-milk'], '/article/4701'],
      ['家用厨师机', '15 分钟出手套膜', ['mixer', 'egg', 'spoon'], '/article/4702'],
      ['发酵箱', '冬天也能稳稳 28 度', ['thermometerInOven', 'bread']],
    ],
  },
  {
    tribeId: 2,
    title: '裱花部落',
    categories: ['蛋糕'],
    picture: ['cake-vanilla', 'strawberry', 'cherries'],
    tools: [
      ['转台', '抹面不断层，全靠它稳', ['cake-cream', 'strawberry', 'spoon']],
      ['中号六齿花嘴', '新手第一只花嘴', ['cupcake', 'cherries', 'blossom'], '/article/4703'],
    ],
  },
  {
    tribeId: 3,
    title: '饼干部落',
    categories: ['点心', '中点'],
    picture: ['cookie', 'chocolate-bar', 'glass-of-milk'],
    tools: [['透气硅胶垫', '底部上色匀，省下油纸', ['cookie', 'butter', 'chocolate-bar']]],
  },
]

export const toToolRows = ({ tools }: SampleTribe) =>
  tools.map(([coverTitle, coverSummary, picture, link = ''], i) => ({
    tribeItemId: i + 1,
    image: getBannerUrl(coverTitle, coverSummary, picture),
    coverImage: getSceneUrl(picture, i, 200, 200),
    link,
    coverTitle,
    coverSummary,
  }))

export const createRulesHtml = ({ title }: SampleTribe) =>
  `<h3>${title}公约</h3><p>1. 只发自己做的，照片不盗图。</p><p>2. 翻车也欢迎，写清楚烤箱温度，大家一起找原因。</p>` +
  '<p>3. 不发广告。新来的先看看<a href="/article/7002">烤箱温度计值得买吗</a>。</p>'
