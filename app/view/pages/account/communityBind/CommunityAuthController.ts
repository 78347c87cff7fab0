import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { showBindSuccess } from '../binding/showBindSuccess'
import type { SocialApp } from '../binding/socialApps'
import { socialLoginBinding } from '../binding/socialLoginBinding'
import { MergeAccountView } from './MergeAccountView'

/**
 * The page where users bind a QQ or WeChat login that another account uses, and merge that account into theirs. Only
 * deep links open it.
 */
export const CommunityAuthController = Controllers.createClass({
  app: 'qq' as SocialApp,

  initialize() {
    this.loadView(MergeAccountView)
    if (location.getQueryArgv('parameter', this.__url) === 'WeChat') this.app = 'wx'
  },

  bind() {
    return socialLoginBinding.authorizeAndBind(this.app, () => showBindSuccess(this, () => page.backToTop()))
  },

  render() {
    return { app: this.app }
  },
})
export type CommunityAuthController = InstanceType<typeof CommunityAuthController>
