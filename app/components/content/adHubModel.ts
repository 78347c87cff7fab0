import { Models } from '@/core/framework/createClass'
import { dataHttp } from '@/core/http/dataHttp'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/** What stands in a place for advertisements. */
export interface AdHubItem {
  /** 3 an ad of the ad network, 4 one of a fixed shape, 8 a picture that leads to a page. */
  type: number
  /** The ad network's id of the place, or the page's address. */
  content: string
  image: string
  width: number
  height: number
}

const ANDROID = 2

/** By place, for all screens until the app ends. */
const ads = new Map<number, Immutable<AdHubItem>>()

export const adHubModel = Models.createClass({
  /** Asks once for each place, or again with `force`. */
  async fetch(location: number, force = false) {
    const held = ads.get(location)
    if (held && !force) return held
    const ad = toImmutable(await dataHttp.get<AdHubItem>('/adhub/get', { location, platform: ANDROID }))
    ads.set(location, ad)
    this.change()
    return ad
  },

  get(location: number) {
    return ads.get(location)
  },
})
export type adHubModel = InstanceType<typeof adHubModel>
