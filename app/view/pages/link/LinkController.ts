import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { decode } from '@/core/router/url'
import { LinkView } from './LinkView'
import { linkModel } from './linkModel'

/** Shows an outside page, or the one that a short link of the service leads to. */
export const LinkController = Controllers.createClass({
  models: { linkModel },
  link: '',

  initialize() {
    this.loadView(whenLoaded(LinkView, ({ link }) => link))
    const target = decode(location.getSegment(1, this.__url) ?? '')
    if (!/^\d+$/.test(target)) this.link = target
  },

  async onShow() {
    if (this.link) return
    if (this.linkModel.get().isEmpty()) await this.linkModel.fetch()
    this.giveWay()
  },

  /** A screen of the app takes the place of the link that leads to it, as soon as the user is here. */
  giveWay() {
    const link = this.linkModel.get().get('link')
    if (page.isScreen(link) && this.isOnTop()) page.replaceCurrent(link)
  },

  render() {
    const found = this.linkModel.get()
    const link = this.link || (page.isScreen(found.get('link')) ? '' : found.get('link'))
    // Asks again where the short link leads.
    const loading = { ...this.linkModel.loading, onRetry: () => this.onShow() }
    return { link, loading, title: found.get('title') ?? '' }
  },
})
export type LinkController = InstanceType<typeof LinkController>
