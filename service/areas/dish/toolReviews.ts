import type { Scene } from '../../pictures/scenes'
import { type Article, contentTypes } from '../../records'
import { createSampleFields } from '../../shared/contentFields'
import { getSampleAuthorIds } from '../../shared/lookup'
import type { State } from '../../state'

const FIRST_ID = 4701

const sampleToolReviews: [title: string, summary: string, picture: Scene, body: string[]][] = [
  [
    '五款吐司模横评',
    '同一个方子，谁的四角最挺',
    ['bread', 'butter', 'honey-pot'],
    [
      '五只模具，同一盆面团，同一层烤架，一次烤完。',
      '波纹底的两只透气最好，四角方正，底部也没有积水汽。',
      '不粘涂层都能一倒就出。洗的时候别用钢丝球，用温水泡一会儿就好。',
    ],
  ],
  [
    '三台厨师机揉同一团面',
    '时间、面温、噪音，都记下来了',
    ['mixer', 'egg', 'spoon'],
    [
      '500 克高筋粉，后油法，都揉到能拉出薄膜为止。',
      '最快的 12 分钟，最慢的 21 分钟。慢的那台面温高了 6 度，夏天要用冰水。',
      '噪音差别不大，重的那台在桌上更稳。',
    ],
  ],
  [
    '平价花嘴能不能打',
    '',
    ['cupcake', 'cherries', 'blossom'],
    [
      '能。六齿花嘴看的是齿口，齿口齐，花纹就清楚。',
      '十块钱三只的有一只带毛刺，用细砂纸磨两下就顺了。',
      '接缝明显的别买，奶油会从缝里挤出来。',
    ],
  ],
  [
    '四种油纸，哪种最不粘',
    '有一种烤完直接撕不下来',
    ['cookie', 'butter', 'chocolate-bar'],
    [
      '双面硅油纸最省心，曲奇凉了自己就会滑下来。',
      '蜡纸不能进烤箱：蜡化了，纸和饼干粘成一片。',
      '想少用纸，就买一张硅胶垫，底部上色还更匀。',
    ],
  ],
  [
    '电子秤精度实测',
    '差 2 克，酵母就多了一倍',
    ['scale', 'egg', 'spoon'],
    [
      '用 1 元硬币校准，一枚大约 6 克。',
      '标着 1 克精度的秤，5 克以下都不太准。称酵母和盐，最好用 0.1 克的小秤。',
      '电池快没电的时候，读数会慢慢往上飘。',
    ],
  ],
  [
    '家用小烤箱控温大比拼',
    '标 180 度，实际从 160 到 205',
    ['thermometerInOven', 'bread'],
    [
      '六台烤箱，都预热 15 分钟，温度计挂在中层。',
      '越小的烤箱起伏越大，门一开就掉 40 度。',
      '知道自己那台差多少，比换一台新的更有用。',
    ],
  ],
]

export const createToolReviews = (state: State) =>
  sampleToolReviews.map(([title, summary, picture, body], i): Article => {
    const clientId = getSampleAuthorIds(state)[i * 2]
    return {
      ...createSampleFields({ contentId: FIRST_ID + i, clientId, title, summary, picture, hoursAgo: 30 * i }),
      type: contentTypes.article,
      body,
    }
  })

export const isReview = ({ contentId }: Article) =>
  contentId >= FIRST_ID && contentId < FIRST_ID + sampleToolReviews.length
