import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/page/location'
import { page } from '@/core/page/page'
import { parseUrl } from '@/core/router/parseUrl'
import { decode } from '@/core/router/url'
import { LinkView } from './LinkView'
import { linkModel } from './linkModel'

const isScreen = (link: string) => parseUrl(link, page.routers).routeName !== 'link/(:any)'

/** Shows an outside page, or the one that a short link of the service leads to. */
export const LinkController = Controllers.createClass({
  models: { linkModel },
  link: '',

  initialize() {
    this.loadView(LinkView)
    const target = decode(location.getSegment(1, this.__url) ?? '')
    if (!/^\d+$/.test(target)) this.link = target
  },

  async onCreate() {
    if (this.link) return
    await this.linkModel.fetch()
    const link = this.linkModel.get().get('link')
    if (link && isScreen(link)) {
      if (this.isOnTop()) page.replaceCurrent(link)
      return
    }
    this.link = link
    this.__update()
  },

  /** Asks again where the short link leads. */
  retry() {
    return this.onCreate()
  },

  render() {
    const { link, linkModel } = this
    return { link, hasFailed: linkModel.hasFailed, title: linkModel.get().get('title') ?? '' }
  },
})
export type LinkController = InstanceType<typeof LinkController>
