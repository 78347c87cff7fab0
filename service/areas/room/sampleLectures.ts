import type { Course } from '../../records'

/** The messages of a simulated live lesson. */
interface SampleLecture {
  /** Messages that were posted before the first student enters. */
  postedMessages: string[]
  /** A student's question that the teacher has already answered. */
  question: string
  answer: string
  upcomingMessages: string[]
}

const CLOSING_MESSAGE = '今天就到这里，记得交作业哦！'

const chiffonLecture: SampleLecture = {
  postedMessages: [
    '大家好，欢迎来到直播间！今天我们做一只不塌的戚风。',
    '先把鸡蛋分开，蛋白盆里不能有一滴水和油。',
    '牛奶和玉米油搅到看不见油花，再筛低筋面粉，画 Z 字拌匀。',
    '蛋黄糊要像丝带一样落下来，太干就再加一小勺牛奶。',
  ],
  question: '糖可以少放一点吗？',
  answer: '可以，糖减两成，但是不能不放，它能让蛋白更稳定。',
  upcomingMessages: [
    '蛋白打到鱼眼泡，加第一次糖。',
    '纹路出来以后转低速，把大气泡打碎。',
    '提起打蛋头，尖角直立，就是干性发泡。',
    '先取三分之一拌匀，再倒回去翻拌，动作要轻。',
    '倒进模具，震两下，150 度烤 50 分钟。',
    `出炉马上倒扣，凉透再脱模。${CLOSING_MESSAGE}`,
  ],
}

const croissantLecture: SampleLecture = {
  postedMessages: [
    '大家好，欢迎来到直播间！这节课我们给可颂开酥。',
    '请先准备好：高筋面粉 250 克、牛奶 130 克、酵母 4 克、片状黄油 140 克。',
    '面团前一天揉好，冷藏一夜，擀的时候才不会回缩。',
    '黄油和面团要一样软硬：手指按下去，都留一个浅浅的坑。',
  ],
  question: '没有片状黄油怎么办？',
  answer: '普通黄油隔着油纸敲成薄片，冷藏半小时就能用。',
  upcomingMessages: [
    '黄油片放在面团中间，两边盖过来，接缝捏紧，从中间往两头擀。',
    '第一次三折，折完包好，冷藏半小时。',
    '取出来转 90 度，擀开，第二次三折。',
    '第三次折完切成长三角，从宽的一头卷起，尖角压在下面。',
    '28 度发到两倍大，轻轻一晃会抖，就可以烤了。',
    `刷上蛋液，200 度烤 18 分钟。${CLOSING_MESSAGE}`,
  ],
}

/** Creates messages that fit any lesson, for lessons without a lecture of their own. */
const createGeneralLecture = (title: string): SampleLecture => ({
  postedMessages: [
    `大家好，欢迎来到直播间！今天的课是《${title}》。`,
    '先把材料都称好，按用到的顺序摆在手边。',
    '烤箱可以预热了，放一支温度计进去，看看准不准。',
    '每一步我都会停一下，等大家跟上。',
  ],
  question: '没跟上怎么办？',
  answer: '不用急，下课以后随时可以回看。',
  upcomingMessages: [
    '好，我们开始第一步。',
    '看一下我手上的状态，你们的也应该是这样。',
    '颜色和香味比时间可靠，每台烤箱都不一样。',
    '有问题就写在讨论区，我一个一个看。',
    '最后一步别心急，放凉了再动手。',
    CLOSING_MESSAGE,
  ],
})

export function getSampleLecture({ title, picture }: Pick<Course, 'title' | 'picture'>) {
  if (picture?.includes('chiffon-vanilla')) return chiffonLecture
  return picture?.includes('croissant') ? croissantLecture : createGeneralLecture(title)
}
