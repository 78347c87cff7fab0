import { Models } from '@/core/framework/createClass'
import { dataHttp } from '@/core/http/dataHttp'
import { toImmutable } from '@/core/util/immutable'
import type { SevenSignData } from '@/view/shared/signinTypes'

/** The reward for seven days of use. Refusals reach the caller as errors. */
export const signModel = Models.createClass({
  fetch: async () => toImmutable(await dataHttp.get<SevenSignData>('/sevensign/getClientSign')),
  /** Claims today's part of it. */
  sign: async () => toImmutable(await dataHttp.get<SevenSignData>('/sevensign/sign')),
})
export type signModel = InstanceType<typeof signModel>
