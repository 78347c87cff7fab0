import { AppState } from 'react-native'
import { analyseModule } from '@/core/errors/analyseModule'
import { type ApiResponse, http } from '@/core/http/http'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { closeLoading, openLoading } from '@/core/page/loading'
import { HOST } from '@/core/router/hosts'
import { toShareUrl } from '@/core/router/publicAddress'
import { withQuery } from '@/core/router/url'
import { loginClientModel, type UserRecord } from '@/core/session/loginClientModel'
import { loginState } from '@/core/session/loginState'
import { settings } from '@/core/settings'
import { message } from '@/core/util/message'
import { qq } from '@/platform/qq'
import type { SharePayload, ShareType } from '@/platform/sharePayload'
import { wechat } from '@/platform/wechat'
import { contentModel } from './contentModel'
import { weibo } from './weibo'

/** The content that a screen shares. Missing fields have defaults. */
export interface ShareConfig {
  title?: string
  desc?: string
  imgUrl?: string
  /** The shared link: the address of a page, e.g. "recipe/5", or any URL. Defaults to the current screen. */
  link?: string
  type?: ShareType
  /** For the type "program": the page that opens in the WeChat mini program. */
  path?: string
  /** For the type "program": id of the WeChat mini program. */
  userName?: string
  /** Id of the shared content, for counting its shares. */
  contentId?: number | string
  onShare?: () => void
  success?: () => void
  fail?: () => void
}

const appsByPlatform = {
  wechat: { app: wechat, scene: 'session' },
  wechat_cycle: { app: wechat, scene: 'timeline' },
  qq: { app: qq, scene: '' },
  sina: { app: weibo, scene: undefined },
}
export type SharePlatform = keyof typeof appsByPlatform

type ShareContent = Omit<SharePayload, 'scene'> & { platform: SharePlatform }

/** Content to share instead of what the screen has set with `setConfig`. */
export type ShareOverrides = Partial<ShareContent> & {
  /** Makes the shared link an invitation: users who open the link become assistants in a live lesson. */
  inviteToken?: string
}

type LoginResponse = ApiResponse<{ client?: UserRecord } | null>

/** How long WeChat, QQ or Weibo has to respond after the user has returned from there. */
const RESPONSE_TIMEOUT_MS = 1000

let config: ShareConfig & { link: string } = { link: '' }
let isWaitingForApp = false
const shareReporter = new contentModel()

function stopWaiting() {
  if (isWaitingForApp) closeLoading()
  isWaitingForApp = false
}

/** Shows the loading indicator while the user shares or logs in with WeChat, QQ or Weibo. */
async function waitForOtherApp<T>(ask: () => Promise<T>) {
  isWaitingForApp = true
  openLoading()
  try {
    return await ask()
  } finally {
    stopWaiting()
  }
}

// Some apps never respond if the user returns without choosing anything: hide the loading indicator anyway.
AppState.addEventListener('change', (state) => {
  if (state === 'active') setTimeout(stopWaiting, RESPONSE_TIMEOUT_MS)
})

/**
 * Chooses the image size for the platform, and shares a link instead of a mini program if there is no `path` to open.
 */
function toSharePayload(content: ShareContent): SharePayload {
  const { platform, path, imgUrl } = content
  const type = content.type === 'program' && !path ? 'webpage' : content.type
  const isLarge = type === 'image' || platform === 'sina'
  const size = type === 'program' ? '1/w/375' : isLarge ? '2/w/750' : '1/w/128'
  const picture = imgUrl && `${imgUrl}${imgUrl.includes('?') ? '&' : '?'}imageView2/${size}/format/jpg`
  return { ...content, type, imgUrl: picture, scene: appsByPlatform[platform].scene }
}

const fetchCurrentUser = () =>
  new Promise<UserRecord | undefined>((done) => {
    new loginClientModel().fetch(done)
  })

/** Logs in with the credential from WeChat or QQ. The HTTP client updates the session from the response. */
async function logIn(type: string, path: string, credential: object, callback?: (answer: LoginResponse) => void) {
  openLoading()
  const answer: LoginResponse = await http.getOnTap(path, credential)
  const client = answer.code === 0 ? (answer.data?.client ?? (await fetchCurrentUser())) : undefined
  closeLoading()
  if (!client?.clientId) return message(answer.msg || '登录失败')
  callback?.(answer)
  analyseModule.trackEventWithMap('login_success', { type })
}

/** Shares content in WeChat, QQ and Weibo, and logs in with WeChat or QQ. */
export const shareSDK = {
  /** Sets what the current screen shares. Replaces everything that was set before. */
  setConfig(next: ShareConfig) {
    config = { ...next, link: toShareUrl(next.link || rootNavigator.getAddress()) }
  },
  getConfig: () => config,

  async share(platform: SharePlatform, type?: ShareType, { inviteToken, ...other }: ShareOverrides = {}) {
    const { contentId, onShare, success, fail } = config
    const content: ShareContent = {
      platform,
      title: config.title || 'Panquo-在家也能轻松烘焙',
      desc: config.desc || '新手学烘焙的必备工具',
      imgUrl: config.imgUrl || settings.shareLogo,
      type: type || config.type || 'webpage',
      path: config.path || '',
      userName: config.userName || settings.miniProgramId,
      ...other,
      link: withQuery(toShareUrl(other.link || config.link || HOST), { inviteToken }),
    }
    analyseModule.trackEventWithMap('share', content)
    onShare?.()
    if (contentId && loginState.getClientId()) shareReporter.share(contentId)

    const { app } = appsByPlatform[platform]
    const isShared = await waitForOtherApp(() => app.share(toSharePayload(content))).then(
      () => true,
      () => false,
    )
    if (isShared) success?.()
    else fail?.()
  },

  /** Gets a code from WeChat by which the server recognizes the user. The callback isn't called if the user cancels. */
  async getWxLoginCode(callback: (code: string) => void) {
    const code = await waitForOtherApp(() => wechat.auth()).catch(console.warn)
    if (code) callback(code)
  },

  /** Gets a token from QQ by which the server recognizes the user. The callback isn't called if the user cancels. */
  async getQqLoginToken(callback: (token: string) => void) {
    const token = await waitForOtherApp(() => qq.auth()).catch((error) => {
      const reason = error?.message || String(error)
      if (!reason.includes('用户取消')) message(`QQ登录失败：${reason}`)
    })
    if (token) callback(token)
  },

  /** The callback is called only if the login succeeds. */
  wxLogin: (callback?: (answer: LoginResponse) => void) =>
    shareSDK.getWxLoginCode((code) => logIn('wx', '/login/wxapplogin', { code }, callback)),
  qqLogin: (callback?: (answer: LoginResponse) => void) =>
    shareSDK.getQqLoginToken((access_token) => logIn('qq', '/login/qqapplogin', { access_token }, callback)),
}
