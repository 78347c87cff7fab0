import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { sendOnce } from '@/core/sending/sendOnce'
import type { SevenSignData } from '@/view/shared/signinTypes'

const PATH = '/sevensign/getClientSign'

/** The reward for seven days of use. */
export const signModel = Models.createClass({
  fetch: () => ask.quietly<SevenSignData>(PATH),
  /** Claims today's part of it. Resolves to whether the user has it, also from a claim whose answer was lost. */
  async sign() {
    const claimed = await sendOnce<unknown>('seven days', {
      send: () => http.getOnTap('/sevensign/sign'),
      async find() {
        const { data } = await http.get<SevenSignData>(PATH)
        return data && (data.todaySign || null)
      },
    })
    return Boolean(claimed)
  },
})
export type signModel = InstanceType<typeof signModel>
