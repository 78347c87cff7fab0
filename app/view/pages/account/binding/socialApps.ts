import { shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import type { Immutable } from '@/core/util/immutable'
import type { ClientWithBindings } from '../accountTypes'

/** The apps whose logins can be bound to an account. */
export const socialApps = {
  wx: {
    /** The app's number in the server's `type` fields. */
    type: 2,
    name: '微信',
    color: colors.wechat,
    picture: pictures.bindWechat,
    authorize: shareSDK.getWxLoginCode,
  },
  qq: {
    type: 1,
    name: 'QQ',
    color: '#4F9BE8',
    picture: pictures.bindQq,
    authorize: shareSDK.getQqLoginToken,
  },
}
export type SocialApp = keyof typeof socialApps

export const findBoundLogin = (client: Immutable<Partial<ClientWithBindings>>, app: SocialApp) =>
  client.get('communityBind')?.findLast((bind) => bind.get('type') === socialApps[app].type)
