import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { PLATFORM } from '@/platform/system'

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

/** By place, for all screens until the app ends. */
const ads = new Map<number, Immutable<AdHubItem>>()

export const adHubModel = Models.createClass({
  /** Asks once for each place, or again with `force`. Nobody misses an ad: one that is refused says nothing. */
  async fetch(location: number, force = false) {
    const held = ads.get(location)
    if (held && !force) return held
    const { code, data } = await http.get<AdHubItem | null>('/adhub/get', { location, platform: PLATFORM })
    if (code !== 0 || !data) return held
    const ad = toImmutable(data)
    ads.set(location, ad)
    this.change()
    return ad
  },

  get(location: number) {
    return ads.get(location)
  },
})
export type adHubModel = InstanceType<typeof adHubModel>
