import type { Scene } from '../../pictures/scenes'
import { type Article, kinds } from '../../records'
import { bakersIn } from '../../shared/lookup'
import { post } from '../../shared/post'
import type { State } from '../../state'

const FIRST_ID = 7001

const articles: [title: string, summary: string, picture: Scene][] = [
  ['低筋、中筋、高筋到底差在哪', '看蛋白质含量：8%、11%、13%。', ['dough-vanilla', 'bread', 'cookie']],
  ['烤箱温度计值得买吗', '值得。我的烤箱足足差了 25 度。', ['oven-vanilla', 'bread']],
  ['淡奶油打发失败的 5 个原因', '温度排第一，品牌排最后。', ['bowl-cream', 'glass-of-milk', 'strawberry']],
  ['糖不只是甜味', '少放一半糖，蛋糕会干、会塌、会不上色。', ['bowl-vanilla', 'candy', 'honey-pot']],
  ['黄油怎么选：动物的、发酵的、片状的', '做饼干选发酵的，开酥选片状的。', ['butter', 'glass-of-milk', 'croissant']],
  ['酵母还活着吗？三分钟测试', '温水、糖、一小勺酵母，看它起不起泡。', ['bowl-caramel', 'spoon', 'bread']],
  ['抹茶粉和绿茶粉，别买错了', '颜色、细度、价格，一眼就能分出来。', ['cake-matcha', 'cherries', 'teapot']],
  ['巧克力调温，家里也能做', '45、27、31，记住这三个温度。', ['chocolate-bar', 'spoon', 'cherries']],
  ['吃不完的面包怎么存', '冷冻，别冷藏。吃之前喷水回烤。', ['bread', 'butter', 'honey-pot']],
  ['模具换算：6 寸变 8 寸，乘多少', '面积之比是 1.8，别只乘 1.3。', ['chiffon-vanilla', 'egg', 'spoon']],
  ['草莓季：怎么挑、怎么洗、怎么存', '带蒂洗，擦干切，当天吃。', ['glass-berry', 'strawberry', 'blossom']],
  ['给孩子做点心，糖可以减多少', '饼干减三成，蛋糕减两成。', ['cupcake', 'glass-of-milk', 'strawberry']],
]

export function createArticles(state: State) {
  const authors = bakersIn(state)
  return articles.map(
    ([title, summary, picture], i): Article => ({
      ...post({
        contentId: FIRST_ID + i,
        clientId: authors[(i * 3) % authors.length],
        title,
        summary,
        picture,
        hours: 20 * i,
      }),
      type: kinds.article,
    }),
  )
}
