import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import type { SocialApp } from '../binding/socialApps'
import { socialBind } from '../binding/socialBind'
import { tellBound } from '../binding/tellBound'
import { CommunityAuthView } from './CommunityAuthView'

/** Merges the account of another app's login into the user's. Only links from outside lead here. */
export const CommunityAuthController = Controllers.createClass({
  app: 'qq' as SocialApp,

  initialize() {
    this.loadView(CommunityAuthView)
    if (location.getQueryArgv('parameter', this.__url) === 'WeChat') this.app = 'wx'
  },

  bind() {
    return socialBind.start(this.app, () => tellBound(this, () => page.backToTop()))
  },

  render() {
    return { app: this.app }
  },
})
export type CommunityAuthController = InstanceType<typeof CommunityAuthController>
