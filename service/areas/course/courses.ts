import type { Scene } from '../../pictures/scenes'
import { type Course, contentTypes } from '../../records'
import { createSampleFields } from '../../shared/contentFields'
import { GUIDE_VIDEO_OWNER_TYPE, LIVE_LESSON_OWNER_TYPE } from '../../shared/courses'
import { getTeacherIds } from '../../shared/lookup'
import type { State } from '../../state'

const FIRST_CONTENT_ID = 8001
/** Courses have two ids: a `contentId` like all content, and a `courseId`. */
const FIRST_COURSE_ID = 8501

/** The `ownerType` of video courses. The app chooses the course page by `ownerType`. */
export const VIDEO_COURSE_OWNER_TYPE = 2

const sampleCourses: [title: string, summary: string, picture: Scene, ownerType?: number][] = [
  ['儿童生日蛋糕：四种造型', '不用翻糖也可爱', ['birthday-cake', 'strawberry', 'wrapped-gift']],
  ['生吐司完全攻略：出膜、整形、不塌腰', '手揉和厨师机两种做法', ['bread', 'butter', 'glass-of-milk']],
  ['可颂开酥直播课', '今晚 8 点，阿泽老师现场开酥', ['croissant', 'butter', 'hot-beverage'], LIVE_LESSON_OWNER_TYPE],
  ['裱花入门：三个花嘴做一座花园', '从握袋姿势开始', ['cupcake-berry', 'cherry-blossom', 'tulip']],
  ['认识你的烤箱', '新手第一课：温度从来不准', ['oven-vanilla', 'cookie'], GUIDE_VIDEO_OWNER_TYPE],
  ['广式月饼三天速成', '饼皮、馅料、花纹、回油', ['moon-cake', 'egg', 'teapot']],
  ['水果塔与卡仕达酱', '塔皮不缩，奶酱不结块', ['tart-berry', 'strawberry', 'lemon']],
  ['欧包的割口与蒸汽', '家用烤箱也能烤出耳朵', ['baguette-bread', 'herb', 'olive']],
  ['巴斯克直播答疑', '带上你的失败照片来', ['basque-vanilla', 'cheese-wedge', 'egg'], LIVE_LESSON_OWNER_TYPE],
  ['黄油软化到什么程度', '新手第二课：手指一按就知道', ['bowl-cream', 'butter'], GUIDE_VIDEO_OWNER_TYPE],
  ['从零开始做戚风：一次讲透打发与翻拌', '7 节视频，跟着做不塌不裂', ['chiffon-vanilla', 'egg', 'glass-of-milk']],
  ['瑞士卷不开裂的秘密', '毛巾面、反卷、彩绘', ['roll-matcha', 'strawberry', 'egg']],
  ['玻璃杯甜品摆摊课', '成本、保鲜、定价一起讲', ['glass-cocoa', 'strawberry', 'hot-beverage']],
  ['贝果十二味', '一个面团，十二种夹心', ['bagel', 'blueberries', 'cheese-wedge']],
  ['甜甜圈直播：现炸现蘸', '周六下午 3 点', ['doughnut', 'candy', 'chocolate-bar'], LIVE_LESSON_OWNER_TYPE],
  ['第一盘曲奇', '新手第三课：从这里开始上瘾', ['cookie', 'butter', 'glass-of-milk'], GUIDE_VIDEO_OWNER_TYPE],
  ['抹茶甜品全集', '选粉、调色、搭配', ['tiramisu-matcha', 'cherries', 'teapot']],
  ['披萨之夜', '一个面团做三种饼底', ['pizza', 'tomato', 'cheese-wedge']],
  ['苹果派与格子编织', '派皮起酥的温度课', ['pie', 'red-apple', 'butter']],
  ['碱水面包安全课', '碱怎么配、怎么存、怎么洗', ['pretzel', 'salt', 'butter']],
  ['松饼与早餐摆盘', '十分钟，给家人一个周末', ['pancakes', 'honey-pot', 'strawberry']],
  ['私房店开张前的 10 件事', '证件、包装、配送', ['macaron-lemon', 'mango', 'wrapped-gift']],
  ['冰淇淋不用机器', '四种口味，打发冷冻就好', ['ice-cream', 'mango', 'strawberry']],
  ['拍出好吃的照片', '窗边、白纸、一部手机', ['cake-taro', 'blueberries', 'blossom']],
]

const samplePrices = [99, 49, 0, 29]

export function createCourses(state: State) {
  const teachers = getTeacherIds(state)
  return sampleCourses.map(([title, summary, picture, ownerType = VIDEO_COURSE_OWNER_TYPE], i): Course => {
    const contentId = FIRST_CONTENT_ID + i
    const course = createSampleFields({
      contentId,
      clientId: teachers[i % teachers.length],
      title,
      summary,
      picture,
      hoursAgo: 30 * i,
    })
    return {
      ...course,
      type: contentTypes.course,
      courseId: FIRST_COURSE_ID + i,
      ownerType,
      courseType: 1,
      // The live lessons in this list are free; some have a password.
      price: ownerType === LIVE_LESSON_OWNER_TYPE ? 0 : samplePrices[i % samplePrices.length],
      buyNum: 180 + ((i * 7919) % 9000),
    }
  })
}
