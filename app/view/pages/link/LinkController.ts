import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { decodeSafely } from '@/core/router/url'
import { LinkView } from './LinkView'
import { linkModel } from './linkModel'

/**
 * The page for addresses that start with `/link/`. The rest of the address is either the URL of an external web page,
 * or the number of a short link such as `/link/12`, whose target only the server knows.
 */
export const LinkController = Controllers.createClass({
  models: { linkModel },
  link: '',

  initialize() {
    this.loadView(withLoadingPage(LinkView, ({ link }) => link))
    const target = decodeSafely(location.getSegment(1, this.__url) ?? '')
    if (!/^\d+$/.test(target)) this.link = target
  },

  async onShow() {
    if (this.link) return
    if (this.linkModel.get().isEmpty()) await this.linkModel.fetch()
    this.replaceWithAppScreen()
  },

  /**
   * If the short link leads to a screen of the app, replaces this page with that screen. Does nothing while the user is
   * on another screen: `onShow` calls this again when they come back.
   */
  replaceWithAppScreen() {
    const link = this.linkModel.get().get('link')
    if (page.isAppScreenUrl(link) && this.isOnTop()) page.redirect(link)
  },

  render() {
    const found = this.linkModel.get()
    const link = this.link || (page.isAppScreenUrl(found.get('link')) ? '' : found.get('link'))
    // Retry with `onShow`, not with the model's own `onRetry`: if the target turns out to be a screen of the app,
    // `onShow` also opens it.
    const loading = { ...this.linkModel.loading, onRetry: () => this.onShow() }
    return { link, loading, title: found.get('title') ?? '' }
  },
})
export type LinkController = InstanceType<typeof LinkController>
