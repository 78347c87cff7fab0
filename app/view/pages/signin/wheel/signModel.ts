import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { sendOnce } from '@/core/sending/sendOnce'
import type { SevenSignData } from '@/view/shared/signinTypes'

const PATH = '/sevensign/getClientSign'

/** The reward for seven days of use. */
export const signModel = Models.createClass({
  fetch: () => ask.quietly<SevenSignData>(PATH),
  /**
   * Claims today's part of it. Resolves to the reward as it stands then: it may be claimed already, on another phone or
   * by a request whose answer was lost.
   */
  async sign() {
    const load = async () => (await http.get<SevenSignData>(PATH)).data
    const claimed = await sendOnce<SevenSignData>('seven days', {
      send: () => http.getOnTap('/sevensign/sign'),
      async find() {
        const state = await load()
        return state && (state.todaySign ? state : null)
      },
    })
    return claimed?.data ?? load()
  },
})
export type signModel = InstanceType<typeof signModel>
