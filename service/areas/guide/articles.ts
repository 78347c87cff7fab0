import type { RequestHandlers } from '../../apiCall'
import { getSceneUrl } from '../../pictures/pictureUrls'
import type { Scene } from '../../pictures/scenes'
import { type Article, contentTypes } from '../../records'
import { createSampleFields } from '../../shared/contentFields'
import { getRequestedContentOfType, getSampleAuthorIds } from '../../shared/lookup'
import { getAuthorFields, getUserReactions } from '../../shared/rows'
import type { State } from '../../state'

const FIRST_ID = 7001

const sampleArticles: [title: string, summary: string, picture: Scene, body: string[]][] = [
  [
    '低筋、中筋、高筋到底差在哪',
    '看蛋白质含量：8%、11%、13%。',
    ['dough-vanilla', 'bread', 'cookie'],
    [
      '低筋做蛋糕和饼干，中筋做包子和派皮，高筋做面包。',
      '家里只有中筋？每 100 克换掉 20 克玉米淀粉，就能当低筋用。',
      '买之前看包装背面的蛋白质一栏，比看名字可靠。',
    ],
  ],
  [
    '烤箱温度计值得买吗',
    '值得。我的烤箱足足差了 25 度。',
    ['oven-vanilla', 'bread'],
    [
      '把温度计挂在中层，设 180 度，空烤 15 分钟再看。',
      '差 10 度以内不用管，差得多就在旋钮旁贴一张小纸条。',
      '门开一次掉 30 度，所以少开门，多看玻璃。',
    ],
  ],
  [
    '淡奶油打发失败的 5 个原因',
    '温度排第一，品牌排最后。',
    ['bowl-cream', 'glass-of-milk', 'strawberry'],
    [
      '奶油和碗都冷藏过夜，夏天碗下面再垫冰水。',
      '别用高速。中速打到有纹路，再换低速收尾。',
      '快打过头时，加一勺没打过的奶油，慢慢拌回来。',
    ],
  ],
  [
    '糖不只是甜味',
    '少放一半糖，蛋糕会干、会塌、会不上色。',
    ['bowl-vanilla', 'candy', 'honey-pot'],
    [
      '糖锁住水分，让蛋糕第二天还是软的。',
      '它也托住蛋白的气泡，并且让表皮变成金黄色。',
      '想少甜，先减两成试一次，再决定要不要继续减。',
    ],
  ],
  [
    '黄油怎么选：动物的、发酵的、片状的',
    '做饼干选发酵的，开酥选片状的。',
    ['butter', 'glass-of-milk', 'croissant'],
    [
      '发酵黄油有一点酸香，饼干里最明显。',
      '片状黄油熔点高，开酥时不容易漏。',
      '人造黄油便宜，但是香气和口感都差得远。',
    ],
  ],
  [
    '酵母还活着吗？三分钟测试',
    '温水、糖、一小勺酵母，看它起不起泡。',
    ['bowl-caramel', 'spoon', 'bread'],
    ['温水 35 度，手背觉得温温的就好。', '十分钟后表面起一层厚泡沫，说明它还有力气。', '开封后密封冷冻，能用半年。'],
  ],
  [
    '抹茶粉和绿茶粉，别买错了',
    '颜色、细度、价格，一眼就能分出来。',
    ['cake-matcha', 'cherries', 'teapot'],
    [
      '抹茶是石磨的茶叶粉，颜色鲜绿，细得像面粉。',
      '绿茶粉颗粒粗，烤过就发黄。',
      '抹茶怕光，开封后避光冷藏，一个月内用完。',
    ],
  ],
  [
    '巧克力调温，家里也能做',
    '45、27、31，记住这三个温度。',
    ['chocolate-bar', 'spoon', 'cherries'],
    [
      '黑巧克力先升到 45 度，再降到 27 度，最后回到 31 度。',
      '抹一点在刀背上，三分钟凝固发亮就成功了。',
      '一滴水都会让它结块，碗一定要擦干。',
    ],
  ],
  [
    '吃不完的面包怎么存',
    '冷冻，别冷藏。吃之前喷水回烤。',
    ['bread', 'butter', 'honey-pot'],
    ['冷藏会让面包更快变硬，冷冻不会。', '切片，两片一包，装袋前挤掉空气。', '吃的时候表面喷水，180 度烤 5 分钟。'],
  ],
  [
    '模具换算：6 寸变 8 寸，乘多少',
    '面积之比是 1.8，别只乘 1.3。',
    ['chiffon-vanilla', 'egg', 'spoon'],
    [
      '圆模看半径的平方：6 寸是 9，8 寸是 16，差 1.8 倍。',
      '方模直接算长乘宽。',
      '份量变了，时间也要变：大模具低 10 度，多烤 10 分钟。',
    ],
  ],
  [
    '草莓季：怎么挑、怎么洗、怎么存',
    '带蒂洗，擦干切，当天吃。',
    ['glass-berry', 'strawberry', 'blossom'],
    [
      '挑蒂叶翘起来的，颜色一直红到顶。',
      '带蒂冲洗，放在厨房纸上晾干再切。',
      '做夹心时底下抹一层奶油，蛋糕就不会被果汁浸湿。',
    ],
  ],
  [
    '给孩子做点心，糖可以减多少',
    '饼干减三成，蛋糕减两成。',
    ['cupcake', 'glass-of-milk', 'strawberry'],
    ['减糖之后烤色会浅，时间不用加长。', '用香蕉泥和红薯泥补甜味，还更湿润。', '一岁以内别加蜂蜜。'],
  ],
]

export function createArticles(state: State) {
  const authors = getSampleAuthorIds(state)
  return sampleArticles.map(
    ([title, summary, picture, body], i): Article => ({
      ...createSampleFields({
        contentId: FIRST_ID + i,
        clientId: authors[(i * 3) % authors.length],
        title,
        summary,
        picture,
        hoursAgo: 20 * i,
      }),
      type: contentTypes.article,
      body,
    }),
  )
}

function toArticleHtml({ contentId, picture = ['cookie'], body }: Article) {
  const [first, ...others] = body.map((text) => `<p>${text}</p>`)
  return `${first}<p><img src="${getSceneUrl(picture, contentId + 100, 750, 500)}"></p>${others.join('')}`
}

export const articleHandlers: RequestHandlers = {
  'GET /article/get': (call) => {
    const article = getRequestedContentOfType(call, contentTypes.article)
    const { contentId, title, summary, image, coverImage, createTime, clientId } = article
    return {
      article: {
        contentId,
        title,
        coverTitle: title,
        coverSummary: summary,
        coverImage,
        image,
        createTime,
        clientName: getAuthorFields(call, clientId).clientName,
        content: toArticleHtml(article),
        visitClient: getUserReactions(call, article),
      },
    }
  },
}
