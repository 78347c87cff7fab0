import { getSceneUrl } from '../../pictures/pictureUrls'
import type { Scene } from '../../pictures/scenes'
import { TEST_MEMBER_ID } from '../../shared/lookup'

interface SampleAnswer {
  text: string
  picture?: Scene
  /** Answer as HTML from an editor on the website, with elements that the app's editor doesn't create. */
  html?: string
  /** Id of the member who answers. By default, one of the sample members is chosen. */
  authorId?: number
}

interface SampleQuestion {
  title: string
  /** Details below the title. */
  text?: string
  picture?: Scene
  /** A word in the title of the recipe that the question is about. */
  recipeTitlePart?: string
  /** Number of the recipe step that the question is about, counted from 1. */
  stepNumber?: number
  answers: SampleAnswer[]
}

/** Sample questions and answers. The sample recipes contain further ones, see `question` in `BaseRecipe`. */
export const sampleQuestions: SampleQuestion[] = [
  {
    title: '戚风倒扣着还是缩腰，问题出在哪？',
    text: '150℃ 烤了 50 分钟，竹签插进去是干的。倒扣的时候好好的，脱模以后腰就收进去了。',
    picture: ['chiffon-vanilla', 'egg'],
    recipeTitlePart: '戚风',
    stepNumber: 5,
    answers: [
      {
        text: '多半是没凉透就脱模。倒扣至少两小时，摸模具底部完全不热了再动它。我一般下午烤，晚上吃完饭再脱。',
        picture: ['chiffon-lemon', 'lemon'],
      },
      { text: '看看模具是不是不粘的。戚风要爬着模具壁长高，换成普通的阳极铝模，腰马上就直了。' },
      { text: '再多烤 5 分钟试试。竹签是干的不代表烤透了，轻轻拍表面，要有沙沙的声音。' },
      { text: '蛋白打到硬性发泡了吗？提起来是短短的尖角才行，弯钩的话支撑力不够。' },
    ],
  },
  {
    title: '新手第一台烤箱买多大的？',
    text: '一个人住，厨房台面只有 50 厘米。主要想做蛋糕和饼干，偶尔烤个鸡翅。',
    answers: [
      { text: '30 升左右的刚好，能放下 28 厘米的方烤盘，8 寸蛋糕也不会顶到加热管。' },
      { text: '比大小更重要的是上下火能分开调。再买一支烤箱温度计，十几块钱，能救一半的翻车。' },
    ],
  },
  {
    title: '淡奶油开封以后能放几天？',
    answers: [{ text: '冷藏 3 天内打发最稳。用不完可以分成小格冷冻，化开后打不起来了，但煮汤、做司康都好吃。' }],
  },
  {
    title: '冬天家里只有 15 度，面团怎么发酵？',
    text: '放在暖气边上一面干一面湿，放烤箱里又怕烤熟了。',
    picture: ['dough-vanilla', 'bowl-with-spoon'],
    recipeTitlePart: '吐司',
    stepNumber: 3,
    answers: [
      { text: '烤箱不用开，里面放一大碗开水，门关好，就是现成的发酵箱。一小时换一次水。' },
      {
        text: '或者干脆冷藏发酵，步骤看这个方子：睡前揉好放冰箱，第二天早上整形。味道还更香。',
        html: `<p>或者干脆<strong>冷藏发酵</strong>，步骤看<a href="/recipe/1003">这个方子</a>：</p>
<p><img src="${getSceneUrl(['dough-vanilla', 'bowl-with-spoon'], 6009)}"></p>
<ul>
<li>睡前揉好放冰箱</li>
<li>第二天早上整形</li>
</ul>
<p>味道还更香。</p>`,
        authorId: TEST_MEMBER_ID,
      },
    ],
  },
  {
    title: '给一岁的宝宝做蛋糕，糖可以不放吗？',
    text: '想做个小小的生日蛋糕，拍照用，也让她尝一口。',
    answers: [
      { text: '蛋白里总要有一点糖才稳定。可以用香蕉泥代替一部分，做成蒸蛋糕，不追求高度就没问题。' },
      { text: '我给女儿做的是酸奶蒸糕，只用香蕉的甜味。上面抹无糖酸奶，放两颗蓝莓，拍照也好看。' },
    ],
  },
  {
    title: '抹茶粉一烤就变黄，怎么保持绿色？',
    picture: ['cake-matcha'],
    recipeTitlePart: '抹茶',
    answers: [{ text: '选烘焙专用的抹茶粉，烤到表面定型就盖锡纸。温度降 10 度，时间长一点，颜色会好很多。' }],
  },
  {
    title: '黄油软化到什么程度才算好？',
    answers: [
      { text: '手指一按一个坑，但还保持方块的样子。已经流油就过头了，放回冰箱 10 分钟再打。' },
      { text: '切小块铺开，室温 20 分钟就够，不要用微波炉。' },
    ],
  },
  {
    title: '低筋面粉用完了，普通面粉可以代替吗？',
    answers: [{ text: '可以，普通面粉和玉米淀粉按 4:1 混合，过两次筛，做饼干和蛋糕都行。' }],
  },
  {
    title: '曲奇挤完花纹，一烤就没有了',
    text: '挤的时候很清楚，进烤箱五分钟就摊平了，变成一个个小圆饼。',
    picture: ['cookie', 'butter'],
    recipeTitlePart: '曲奇',
    answers: [],
  },
  { title: '可以提前一天做好，第二天带去公司吗？', recipeTitlePart: '慕斯', answers: [] },
  { title: '空气炸锅能烤芝士蛋糕吗？温度要怎么调？', answers: [] },
  {
    title: '翻糖和奶油蛋糕能叠在一起吗？',
    text: '下周朋友结婚，想做一个两层的，下面奶油、上面翻糖小人。怕路上化掉。',
    answers: [],
  },
  { title: '求推荐适合送老师的点心，能放三天以上的', answers: [] },
  { title: '椰子油可以换掉配方里的黄油吗？', answers: [] },
  {
    title: '面包第二天就变硬，有什么保存的好办法？',
    text: '试过保鲜袋和密封盒，还是硬。放冰箱更硬了。',
    answers: [],
  },
  { title: '没有裱花嘴，怎么抹出好看的花边？', answers: [] },
  { title: '烤箱里的灯是黄的，看不出上色，怎么办？', answers: [] },
  { title: '糯米粉和水磨糯米粉有什么区别？', answers: [] },
  { title: '巧克力隔水化开以后结块了还能救吗？', answers: [] },
  { title: '有没有不用揉面的面包方子？', answers: [] },
]
