import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { PLATFORM_CODE } from '@/platform/system'

/** The advertisement for one location in the app, e.g. the home page. */
export interface AdHubItem {
  /** 3: ad-network ad, 4: ad-network ad with a fixed aspect ratio, 8: banner that opens a page of the app. */
  type: number
  /** Types 3 and 4: the placement id of the ad network. Type 8: the address of the page to open. */
  content: string
  image: string
  width: number
  height: number
}

/** Loaded ads by location number. They are shared by all screens and kept until the app is closed. */
const loadedAds = new Map<number, Immutable<AdHubItem>>()

export const adHubModel = Models.createClass({
  /**
   * Resolves to the ad for a location. The ad is requested only once, or again with `force`. Failed requests show no
   * error message, as the page works without the ad.
   */
  async fetch(location: number, force = false) {
    const cachedAd = loadedAds.get(location)
    if (cachedAd && !force) return cachedAd
    const { code, data } = await http.get<AdHubItem | null>('/adhub/get', { location, platform: PLATFORM_CODE })
    if (code !== 0 || !data) return cachedAd
    const ad = toImmutable(data)
    loadedAds.set(location, ad)
    this.change()
    return ad
  },

  get(location: number) {
    return loadedAds.get(location)
  },
})
export type adHubModel = InstanceType<typeof adHubModel>
