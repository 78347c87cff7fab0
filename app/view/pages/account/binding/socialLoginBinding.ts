import { confirm } from '@/core/dialog/confirm'
import { location } from '@/core/navigation/location'
import { withLoading } from '@/core/page/loading'
import type { BindTokenOwner } from '../accountTypes'
import { bindAccountModel } from './bindAccountModel'
import { type SocialApp, socialApps } from './socialApps'

const bindingModel = new bindAccountModel()

const bindingUrlRequests = { qq: bindingModel.bindQQ, wx: bindingModel.bindWX }

type BindTokenCallback = (token: string, owner: BindTokenOwner | null) => unknown

async function fetchTokenAndOwner(app: SocialApp, credential: string, next: BindTokenCallback) {
  const address = await bindingUrlRequests[app](credential)
  if (address === undefined) return
  const token = location.getQueryArgv('token', address) ?? ''
  const owner = await bindingModel.checkBindToken(token)
  if (owner !== undefined) await next(token, owner)
}

export const socialLoginBinding = {
  /**
   * Opens QQ or WeChat, where the user authorizes the login. Then calls `next` with the token that binds the login, and
   * the account that already uses it. Returns no promise: these apps don't always respond, and a button that waits for
   * the promise would stay disabled.
   */
  authorize(app: SocialApp, next: BindTokenCallback) {
    socialApps[app].authorize((credential) => withLoading(fetchTokenAndOwner(app, credential, next)))
  },

  async bind(token: string, next: () => void) {
    if (await withLoading(bindingModel.bindCommunity(token))) next()
  },

  /**
   * Lets the user authorize a QQ or WeChat login, and binds it. If another account already uses this login, the user
   * first confirms that the other account is merged into theirs.
   */
  authorizeAndBind: (app: SocialApp, next: () => void) =>
    socialLoginBinding.authorize(app, (token, owner) => {
      if (!owner?.name) return socialLoginBinding.bind(token, next)
      const { name } = owner.type === socialApps.qq.type ? socialApps.qq : socialApps.wx
      const question = `该${name}已绑定Panquo帐号“${owner.name}”，是否继续绑定？`
      confirm(question, () => socialLoginBinding.bind(token, next))
    }),
}
