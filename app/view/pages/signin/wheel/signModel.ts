import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { sendOnce } from '@/core/sending/sendOnce'
import type { SevenSignData } from '@/view/shared/signinTypes'

/** Nobody has asked for it, so a failure is silent. */
const fetch = async () => (await http.get<SevenSignData>('/sevensign/getClientSign')).data

/** The reward for seven days of use. */
export const signModel = Models.createClass({
  fetch,
  /**
   * Claims today's part of it. Resolves to the reward as it stands then: it may be claimed already, on another phone or
   * by a request whose answer was lost.
   */
  async sign() {
    const claimed = await sendOnce<SevenSignData>('seven days', {
      send: () => http.getOnTap('/sevensign/sign'),
      async find() {
        const state = await fetch()
        return state && (state.todaySign ? state : null)
      },
    })
    return claimed?.data ?? fetch()
  },
})
export type signModel = InstanceType<typeof signModel>
