import { confirm } from '@/core/dialog/confirm'
import { location } from '@/core/navigation/location'
import { withLoading } from '@/core/page/loading'
import type { BindTokenOwner } from '../accountTypes'
import { bindAccountModel } from './bindAccountModel'
import { type SocialApp, socialApps } from './socialApps'

const model = new bindAccountModel()

const getAddress = { qq: model.bindQQ, wx: model.bindWX }

type Proven = (token: string, owner: BindTokenOwner | null) => unknown

async function prove(app: SocialApp, credential: string, next: Proven) {
  const address = await getAddress[app](credential)
  if (address === undefined) return
  const token = location.getQueryArgv('token', address) ?? ''
  const owner = await model.checkBindToken(token)
  if (owner !== undefined) await next(token, owner)
}

/** Binding a QQ or WeChat login to the user's account. */
export const socialBind = {
  /** The user logs in to the other app: `next` gets the token that binds this login, and who uses it so far. */
  prove: (app: SocialApp, next: Proven) =>
    socialApps[app].authorize((credential) => withLoading(prove(app, credential, next))),

  async bind(token: string, next: () => void) {
    if (await withLoading(model.bindCommunity(token))) next()
  },

  /** Both in one, with a question in between when another account will be merged into the user's. */
  start: (app: SocialApp, next: () => void) =>
    socialBind.prove(app, (token, owner) => {
      if (!owner?.name) return socialBind.bind(token, next)
      const { name } = owner.type === socialApps.qq.type ? socialApps.qq : socialApps.wx
      const question = `该${name}已绑定Panquo帐号“${owner.name}”，是否继续绑定？`
      confirm(question, () => socialBind.bind(token, next))
    }),
}
