import { type Answers, type Call, Refusal } from '../../call'
import { ownState } from '../../ownState'
import { poster } from '../../pictures/addresses'
import { setMark } from '../../shared/marks'
import { takeNotice } from '../../shared/notices'

/** Where the short links of the service lead. */
const links: Record<string, { link: string; title: string }> = {
  1: { link: '/recipe/1001', title: '今日推荐食谱' },
  2: { link: 'https://example.com/', title: '烘焙工具选购指南' },
}

const advertisements: Record<string, { content: string; image: string }> = {
  1: { content: '/live', image: poster('bread', 690, 230) },
  4: { content: '/newbie', image: poster('newbie', 690, 230) },
  8: { content: '/mall', image: poster('mall', 690, 230) },
}

const nothing = () => null

const rating = ownState(() => ({ isDone: false }))

/** The prompt to rate the app is answered, one way or the other. */
function rate(call: Call) {
  rating(call).isDone = true
}

/** What the app's core asks for on every page. */
export const coreAnswers: Answers = {
  'GET /sign/getAllTask': (call) => {
    call.notice = takeNotice(call)
  },
  'GET /link/get': (call) => {
    const link = links[call.text('linkId')]
    if (!link) throw new Refusal('链接已失效')
    return link
  },
  'GET /adhub/get': (call) => {
    const advertisement = advertisements[call.text('location')]
    return advertisement ? { ...advertisement, type: 8, width: 690, height: 230 } : { type: 0 }
  },

  'GET /rate/canRate': (call) => !rating(call).isDone,
  'GET /rate/isRate': (call) => rating(call).isDone,
  'GET /rate/accept': rate,
  'GET /rate/reject': rate,
  'GET /rate/drawPoint': nothing,

  'POST /appmsg/registerClientToken': nothing,
  'POST /appmsg/unregisterClientToken': nothing,
  'POST /appmsg/setState': nothing,
  'POST /content/share': (call) => {
    if (call.visitor) setMark(call, 'core/share', call.number('contentId'), true)
  },
  'POST /content/visit': nothing,
  'POST /item/visit': nothing,
}
