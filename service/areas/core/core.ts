import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { getPresetBannerUrl } from '../../pictures/pictureUrls'
import { setMark } from '../../shared/marks'
import { takeNotice } from '../../shared/notices'
import { createStateGetter } from '../../stateGetters'

/** Targets of the short links that content can contain, by link id. */
const shortLinks: Record<string, { link: string; title: string }> = {
  1: { link: '/recipe/1001', title: '今日推荐食谱' },
  2: { link: 'https://example.com/', title: '烘焙工具选购指南' },
}

const advertisements: Record<string, { content: string; image: string }> = {
  1: { content: '/live', image: getPresetBannerUrl('bread', 690, 230) },
  4: { content: '/newbie', image: getPresetBannerUrl('newbie', 690, 230) },
  8: { content: '/mall', image: getPresetBannerUrl('mall', 690, 230) },
}

const respondWithNull = () => null

const getRatingPromptState = createStateGetter(() => ({ isDone: false }))

/** Called when the user has accepted or rejected the prompt to rate the app: don't show the prompt again. */
function closeRatingPrompt(call: ApiCall) {
  getRatingPromptState(call).isDone = true
}

/** Handlers for requests that the app's core sends on any page. */
export const coreHandlers: RequestHandlers = {
  'GET /sign/getAllTask': (call) => {
    call.notice = takeNotice(call)
  },
  'GET /link/get': (call) => {
    const link = shortLinks[call.text('linkId')]
    if (!link) throw new RequestError('链接已失效')
    return link
  },
  'GET /adhub/get': (call) => {
    const advertisement = advertisements[call.text('location')]
    return advertisement ? { ...advertisement, type: 8, width: 690, height: 230 } : { type: 0 }
  },

  'GET /rate/canRate': (call) => !getRatingPromptState(call).isDone,
  'GET /rate/isRate': (call) => getRatingPromptState(call).isDone,
  'GET /rate/accept': closeRatingPrompt,
  'GET /rate/reject': closeRatingPrompt,
  'GET /rate/drawPoint': respondWithNull,

  'POST /appmsg/registerClientToken': respondWithNull,
  'POST /appmsg/unregisterClientToken': respondWithNull,
  'POST /appmsg/setState': respondWithNull,
  'POST /content/share': (call) => {
    if (call.visitor) setMark(call, 'core/share', call.number('contentId'), true)
  },
  'POST /content/visit': respondWithNull,
  'POST /item/visit': respondWithNull,
}
