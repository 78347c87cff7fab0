import { AppState } from 'react-native'
import { analyseModule } from '@/core/errors/analyseModule'
import { type ApiResponse, http } from '@/core/http/http'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { closeLoading, openLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { HOST } from '@/core/router/hosts'
import { sharedAddress } from '@/core/router/shownAddress'
import { withQuery } from '@/core/router/url'
import { loginClientModel, type SessionFields } from '@/core/session/loginClientModel'
import { settings } from '@/core/settings'
import { message } from '@/core/util/message'
import { qq } from '@/platform/qq'
import type { SharePayload, ShareType } from '@/platform/sharePayload'
import { wechat } from '@/platform/wechat'
import { contentModel } from './contentModel'
import { weibo } from './weibo'

/** What a screen has to share; defaults take the place of what it leaves out. */
export interface ShareConfig {
  title?: string
  desc?: string
  imgUrl?: string
  /** The current screen when there is none. */
  link?: string
  type?: ShareType
  /** The mini program's page and id. */
  path?: string
  userName?: string
  /** The content whose shares are counted. */
  contentId?: number | string
  onShare?: () => void
  success?: () => void
  fail?: () => void
}

const targets = {
  wechat: { app: wechat, scene: 'session' },
  wechat_cycle: { app: wechat, scene: 'timeline' },
  qq: { app: qq, scene: '' },
  sina: { app: weibo, scene: undefined },
}
export type SharePlatform = keyof typeof targets

type ShareContent = Omit<SharePayload, 'scene'> & { platform: SharePlatform }

/** What is shared in place of what the screen has set. */
export type OtherContent = Partial<ShareContent> & {
  /** Makes the share an invitation: who opens its link becomes an assistant. No other share has it. */
  inviteToken?: string
}

type LoginAnswer = ApiResponse<{ client?: SessionFields } | null>

/** After the user's return the other app has this long to answer. */
const ANSWER_TIME = 1000

let config: ShareConfig & { link: string } = { link: '' }
let isWaiting = false
const contents = new contentModel()

function endWaiting() {
  if (isWaiting) closeLoading()
  isWaiting = false
}

/** Shows the spinner while another app has the user. */
async function waitFor<T>(ask: () => Promise<T>) {
  isWaiting = true
  openLoading()
  try {
    return await ask()
  } finally {
    endWaiting()
  }
}

// Some apps never answer when the user leaves them without a choice.
AppState.addEventListener('change', (state) => {
  if (state === 'active') setTimeout(endWaiting, ANSWER_TIME)
})

/** Makes the content fit its target: a program's card needs a page to open, a picture beside a link is small. */
function prepare(content: ShareContent): SharePayload {
  const { platform, path, imgUrl } = content
  const type = content.type === 'program' && !path ? 'webpage' : content.type
  const isLarge = type === 'image' || platform === 'sina'
  const size = type === 'program' ? '1/w/375' : isLarge ? '2/w/750' : '1/w/128'
  const picture = imgUrl && `${imgUrl}${imgUrl.includes('?') ? '&' : '?'}imageView2/${size}/format/jpg`
  return { ...content, type, imgUrl: picture, scene: targets[platform].scene }
}

const fetchSession = () =>
  new Promise<SessionFields | undefined>((done) => {
    new loginClientModel().fetch(done)
  })

/** Logs in with what the other app gave. The HTTP client takes the user from the answer into the session. */
async function logIn(type: string, path: string, credential: object, callback?: (answer: LoginAnswer) => void) {
  openLoading()
  const answer: LoginAnswer = await http.getOnTap(path, credential)
  const client = answer.code === 0 ? (answer.data?.client ?? (await fetchSession())) : undefined
  closeLoading()
  if (!client?.clientId) return message(answer.msg || '登录失败')
  callback?.(answer)
  analyseModule.trackEventWithMap('login_success', { type })
}

/** Shares the current screen with other apps, and logs in through them. */
export const shareSDK = {
  /** Sets what the current screen shares, in place of everything that was set before. */
  setConfig(next: ShareConfig) {
    config = { ...next, link: sharedAddress(next.link || rootNavigator.getAddress()) }
  },
  getConfig: () => config,

  async share(platform: SharePlatform, type?: ShareType, { inviteToken, ...other }: OtherContent = {}) {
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
      link: withQuery(sharedAddress(other.link || config.link || HOST), { inviteToken }),
    }
    analyseModule.trackEventWithMap('share', content)
    onShare?.()
    if (contentId && page.checkLogin(null, true)) contents.share(contentId)

    const { app } = targets[platform]
    const isShared = await waitFor(() => app.share(prepare(content))).then(
      () => true,
      () => false,
    )
    if (isShared) success?.()
    else fail?.()
  },

  /** Gives the code with which the service knows the WeChat user; nothing when there is none. */
  async getWxLoginCode(callback: (code: string) => void) {
    const code = await waitFor(() => wechat.auth()).catch(console.warn)
    if (code) callback(code)
  },

  /** Gives the token with which the service knows the QQ user; nothing when there is none. */
  async getQqLoginToken(callback: (token: string) => void) {
    const token = await waitFor(() => qq.auth()).catch((error) => {
      const reason = error?.message || String(error)
      if (!reason.includes('用户取消')) message(`QQ登录失败：${reason}`)
    })
    if (token) callback(token)
  },

  /** The callback runs when the user is logged in. */
  wxLogin: (callback?: (answer: LoginAnswer) => void) =>
    shareSDK.getWxLoginCode((code) => logIn('wx', '/login/wxapplogin', { code }, callback)),
  qqLogin: (callback?: (answer: LoginAnswer) => void) =>
    shareSDK.getQqLoginToken((access_token) => logIn('qq', '/login/qqapplogin', { access_token }, callback)),
}
