import { Models } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import type { SevenSignData } from '@/view/shared/signinTypes'

/** Nobody has asked for it, so a failure is silent. */
const fetch = async () => (await http.get<SevenSignData>('/sevensign/getClientSign')).data

/** The reward for seven days of use. */
export const signModel = Models.createClass({
  fetch,
  /** Claims today's part of it. Resolves to whether the user has it, also from a claim whose answer was lost. */
  sign: async () => (await tell.get('/sevensign/sign')) || Boolean((await fetch())?.todaySign),
})
export type signModel = InstanceType<typeof signModel>
