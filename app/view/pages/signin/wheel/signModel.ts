import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import type { SevenSignData } from '@/view/shared/signinTypes'

const REWARDS_PATH = '/sevensign/getClientSign'

/** Loads the rewards that the user can claim on seven days, and claims today's. */
export const signModel = Models.createClass({
  fetch: () => fetchData.quietly<SevenSignData>(REWARDS_PATH),
  /**
   * Claims today's reward. Resolves to the current data even after an error: the reward may already have been claimed,
   * on another phone or by a request whose response was lost.
   */
  async sign() {
    const claimed = await fetchData.onTap<SevenSignData>('/sevensign/sign')
    return claimed ?? (await http.get<SevenSignData>(REWARDS_PATH)).data
  },
})
export type signModel = InstanceType<typeof signModel>
