import { banner, scene } from '../../pictures/addresses'
import type { Scene } from '../../pictures/scenes'
import { type Article, kinds } from '../../records'
import { bakersIn } from '../../shared/lookup'
import { post } from '../../shared/post'
import type { State } from '../../state'

const FIRST_ID = 4701

interface SampleTribe {
  tribeId: number
  title: string
  /** The categories of the recipes that belong to it. */
  categories: string[]
  picture: Scene
  /** The tools that it recommends: their name, why, and what they are good for. */
  tools: [name: string, line: string, picture: Scene][]
}

export const tribes: SampleTribe[] = [
  {
    tribeId: 1,
    title: '吐司部落',
    categories: ['面包'],
    picture: ['bread', 'butter', 'honey-pot'],
    tools: [
      ['450 克吐司模', '不粘、导热匀，脱模一倒就出', ['bread', 'butter', 'glass-of-milk']],
      ['家用厨师机', '15 分钟出手套膜', ['dough-vanilla', 'egg', 'spoon']],
      ['发酵箱', '冬天也能稳稳 28 度', ['oven-vanilla', 'thermometer', 'bread']],
    ],
  },
  {
    tribeId: 2,
    title: '裱花部落',
    categories: ['蛋糕'],
    picture: ['cake-vanilla', 'strawberry', 'cherries'],
    tools: [
      ['转台', '抹面不断层，全靠它稳', ['cake-cream', 'strawberry', 'spoon']],
      ['中号六齿花嘴', '新手第一只花嘴', ['cupcake', 'cherries', 'blossom']],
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

export const toolsOf = ({ tools }: SampleTribe) =>
  tools.map(([coverTitle, coverSummary, picture], i) => ({
    tribeItemId: i + 1,
    image: banner(coverTitle, coverSummary, picture),
    // The last one has no page of its own.
    link: i === tools.length - 1 ? '' : `/article/${FIRST_ID + i}`,
    coverImage: scene(picture, i, 200, 200),
    ...{ coverTitle, coverSummary },
  }))

export const ruleOf = ({ title }: SampleTribe) =>
  `<h3>${title}公约</h3><p>1. 只发自己做的，照片不盗图。</p><p>2. 翻车也欢迎，写清楚烤箱温度，大家一起找原因。</p>` +
  '<p>3. 不发广告。新来的先看看<a href="/article/7002">烤箱温度计值得买吗</a>。</p>'

const tests: [title: string, summary: string, picture: Scene][] = [
  ['五款吐司模横评', '同一个方子，谁的四角最挺', ['bread', 'butter', 'honey-pot']],
  ['三台厨师机揉同一团面', '时间、面温、噪音，都记下来了', ['dough-vanilla', 'egg', 'spoon']],
  ['平价花嘴能不能打', '', ['cupcake', 'cherries', 'blossom']],
  ['四种油纸，哪种最不粘', '有一种烤完直接撕不下来', ['cookie', 'butter', 'chocolate-bar']],
  ['电子秤精度实测', '差 2 克，酵母就多了一倍', ['bowl-vanilla', 'balance-scale', 'spoon']],
  ['家用小烤箱控温大比拼', '标 180 度，实际从 160 到 205', ['oven-vanilla', 'thermometer', 'bread']],
]

/** What members have tried out for all. */
export const createTests = (state: State) =>
  tests.map(([title, summary, picture], i): Article => {
    const clientId = bakersIn(state)[i * 2]
    return {
      ...post({ contentId: FIRST_ID + i, clientId, title, summary, picture, hours: 30 * i }),
      type: kinds.article,
    }
  })

export const isTest = ({ contentId }: Article) => contentId >= FIRST_ID && contentId < FIRST_ID + tests.length
