import type { Scene } from '../../pictures/scenes'
import { contentTypes, type Video, type VideoSeries } from '../../records'
import { createSampleFields } from '../../shared/contentFields'
import { getTeacherIds } from '../../shared/lookup'
import type { State } from '../../state'

const FIRST_ID = 4901
const FIRST_SERIES_ID = 4801
const VIDEOS_PER_SERIES = 4
/** Duration of the files in `service/videos`. */
const VIDEO_LENGTH = '00:20'

const seriesTitles = ['三分钟学一招', '跟着老师做面包', '厨房小实验']

const sampleVideos: [title: string, picture: Scene][] = [
  ['一个手势学会翻拌', ['bowl-vanilla', 'egg', 'spoon']],
  ['蛋白打到什么程度算弯钩', ['bowl-cream', 'egg', 'lemon']],
  ['三种曲奇花纹', ['butterCookie', 'butter', 'chocolate-bar']],
  ['奶油抹面不求人', ['cake-cream', 'strawberry', 'spoon']],
  ['手套膜的六个阶段', ['dough-vanilla', 'glass-of-milk', 'bread']],
  ['吐司整形慢动作', ['bread', 'butter', 'egg']],
  ['贝果怎么收口不开', ['bagel', 'blueberries', 'cheese-wedge']],
  ['可颂开酥第一折', ['croissant', 'butter', 'hot-beverage']],
  ['同一个方子，三种烤箱', ['oven-vanilla', 'cupcake', 'egg']],
  ['少糖一半会怎样', ['chiffon-lemon', 'tangerine', 'egg']],
  ['泡打粉过期了还能用吗', ['pancakes', 'honey-pot', 'spoon']],
  ['巧克力为什么会发白', ['cake-cocoa', 'cherries', 'chocolate-bar']],
]

export function createVideos(state: State): (Video | VideoSeries)[] {
  const teachers = getTeacherIds(state)
  const all = sampleVideos.map(([title, picture], i): Video => {
    const summary = `${seriesTitles[Math.floor(i / VIDEOS_PER_SERIES)]}，看完就能上手。`
    const clientId = teachers[i % teachers.length]
    const video = createSampleFields({ contentId: FIRST_ID + i, clientId, title, summary, picture, hoursAgo: 40 * i })
    return { ...video, type: contentTypes.video, length: VIDEO_LENGTH }
  })
  const series = seriesTitles.map((title, g): VideoSeries => {
    const members = all.slice(g * VIDEOS_PER_SERIES, (g + 1) * VIDEOS_PER_SERIES)
    const { clientId, picture } = members[0]
    const one = createSampleFields({ contentId: FIRST_SERIES_ID + g, clientId, title, picture, hoursAgo: 40 * g })
    return { ...one, type: contentTypes.videoSeries, entries: members.map(({ contentId }) => contentId) }
  })
  return [...all, ...series]
}
