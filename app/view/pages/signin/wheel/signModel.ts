import { Models } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import type { SevenSignData } from '@/view/shared/signinTypes'

/** The reward for seven days of use. */
export const signModel = Models.createClass({
  /** Nobody has asked for it, so a failure is silent. */
  fetch: async () => (await http.get<SevenSignData>('/sevensign/getClientSign')).data,
  /** Claims today's part of it. Resolves to whether the user has got it. */
  sign: () => tell.get('/sevensign/sign'),
})
export type signModel = InstanceType<typeof signModel>
