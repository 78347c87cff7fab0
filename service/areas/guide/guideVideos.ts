import type { Scene } from '../../pictures/scenes'
import { type Course, contentTypes } from '../../records'
import { createSampleFields } from '../../shared/contentFields'
import { GUIDE_VIDEO_OWNER_TYPE } from '../../shared/courses'
import { getTeacherIds } from '../../shared/lookup'
import type { State } from '../../state'

const FIRST_CONTENT_ID = 7101
/** Courses have two ids: a `contentId` like all content, and a `courseId`. */
const FIRST_COURSE_ID = 7501

export type GuideTopic = 'skills' | 'tools' | 'materials' | 'advanced' | 'specials'

/**
 * The videos of the beginner guide, by topic. All topics need the same number of videos, since `getVideoIds` calculates
 * the ids from the positions.
 */
const videosByTopic: Record<GuideTopic, [title: string, summary: string, ...picture: Scene][]> = {
  skills: [
    ['蛋白打到什么程度算好', '湿性、中性、干性，看小弯钩就知道。', 'bowl-cream', 'egg'],
    ['翻拌不消泡的手法', '从两点钟方向切下去，从八点钟方向翻上来。', 'bowl-vanilla', 'spoon'],
    ['黄油软化和融化是两回事', '手指能按出坑，但不出油。', 'butter', 'thermometer'],
    ['手套膜怎么检查', '慢慢撑开，破口光滑就可以了。', 'dough-vanilla', 'glass-of-milk'],
    ['面团发酵看什么', '不看时间看体积，蘸粉戳洞不回缩。', 'dough-cream', 'alarm-clock'],
    ['蛋糕熟没熟，一根牙签', '中间扎到底，干净拔出来。', 'chiffon-vanilla', 'strawberry'],
  ],
  tools: [
    ['厨房秤：精确到 1 克', '烘焙里没有“适量”。', 'scale', 'egg'],
    ['烤箱温度计放在哪里', '中层正中间，空烤十五分钟再看。', 'thermometerInOven', 'alarm-clock'],
    ['硅胶刮刀选一体的', '缝里不藏面糊，才好洗。', 'spatula'],
    ['模具：活底还是固底', '戚风用活底，水浴用固底。', 'basque-vanilla', 'cheese-wedge'],
    ['打蛋器买手持的就够', '功率 300 瓦，最低档要够慢。', 'bowl-lemon', 'egg'],
    ['裱花嘴先买这三个', '圆口、八齿、玫瑰。', 'cupcake', 'cherry-blossom'],
  ],
  materials: [
    ['低筋、中筋、高筋面粉', '蛋糕、包子、面包，各用各的。', 'bread', 'cookie'],
    ['淡奶油开封以后', '三天用完，别放冰箱门上。', 'glass-cream', 'strawberry'],
    ['泡打粉和小苏打', '一个要酸，一个自己带着酸。', 'scone', 'lemon'],
    ['白砂糖、糖粉、红糖', '颗粒越细，化得越快。', 'candy', 'honey-pot'],
    ['吉利丁怎么泡', '冰水五分钟，挤干再用。', 'glass-berry', 'snowflake'],
    ['可可粉要不要碱化', '碱化的颜色深，味道温和。', 'brownie', 'chocolate-bar'],
  ],
  advanced: [
    ['烫种让吐司软三天', '65 度的面糊，冷藏一夜。', 'bread', 'butter'],
    ['可颂的二十七层', '三次三折，每次冷藏半小时。', 'croissant', 'butter'],
    ['淋面挂得住的温度', '32 度，一次倒完，不回头。', 'mousse-berry', 'cherries'],
    ['法棍割口的角度', '刀片放平，只揭起一层皮。', 'baguette-bread', 'kitchen-knife'],
    ['马卡龙的裙边从哪来', '晾到表皮不粘手，再进烤箱。', 'macaron-berry', 'strawberry'],
    ['巧克力调温三步', '45、27、31 度，记住就不会起霜。', 'chocolate-bar', 'thermometer'],
  ],
  specials: [
    ['蛋挞专题：酥皮不回软', '皮冷藏，馅过筛，底火要足。', 'eggTart-lemon', 'egg'],
    ['曲奇专题：花纹不消失', '黄油别打发过头，挤好先冷藏。', 'butterCookie', 'butter'],
    ['戚风专题：不塌不裂', '倒扣到凉透，别着急脱模。', 'chiffon-lemon', 'lemon'],
    ['披萨专题：饼底要脆', '石板预热一小时，越烫越好。', 'pizza', 'tomato'],
    ['芝士蛋糕专题：口感细腻', '奶酪回温，低速搅拌，水浴慢烤。', 'basque-caramel', 'cheese-wedge'],
    ['吐司专题：不塌腰', '出炉震一下，马上脱模侧放。', 'bread', 'glass-of-milk'],
  ],
}
const topicNames = Object.keys(videosByTopic) as GuideTopic[]

export const getVideoIds = (topic: GuideTopic) =>
  videosByTopic[topic].map((_, i) => FIRST_COURSE_ID + topicNames.indexOf(topic) * videosByTopic[topic].length + i)

export function createGuideVideos(state: State) {
  const teachers = getTeacherIds(state)
  return topicNames
    .flatMap((topic) => videosByTopic[topic])
    .map(([title, summary, ...picture], i): Course => {
      const clientId = teachers[(i * 3) % teachers.length]
      return {
        ...createSampleFields({
          contentId: FIRST_CONTENT_ID + i,
          clientId,
          title,
          summary,
          picture,
          hoursAgo: 900 + 7 * i,
        }),
        type: contentTypes.course,
        courseId: FIRST_COURSE_ID + i,
        ownerType: GUIDE_VIDEO_OWNER_TYPE,
        courseType: 1,
        price: 0,
        buyNum: 320 + ((i * 7919) % 4000),
      }
    })
}
