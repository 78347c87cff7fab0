import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { onUserLeave } from '@/core/session/userState'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { SignData } from './signinTypes'

const UNKNOWN: Immutable<SignData> = toImmutable({ todaySign: false })

let signData = UNKNOWN

onUserLeave(() => {
  signData = UNKNOWN
})

/** Today's sign-in. All screens share it. */
export const signinWheelModel = Models.createClass({
  async fetchClientSignData() {
    const answer = await http.get<SignData>('/sign/getClientSign')
    if (answer.code === 0) {
      signData = toImmutable(answer.data)
      this.change()
    } else message(answer.msg)
    return answer
  },

  getSignData: () => signData,
})
export type signinWheelModel = InstanceType<typeof signinWheelModel>
