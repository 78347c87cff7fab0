import { deviceUtil } from '@/core/device/deviceUtil'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { sendOnce } from '@/core/sending/sendOnce'
import { message } from '@/core/util/message'

/** Who has invited the user, and with what code the user invites others. */
interface InviteState {
  clientId: number
  code: string
  /** The member whose code was entered on this device; 0 when there is none. */
  sendClientId: number | string
  sendClientName: string
  sendClientImage: string
  /** The reward in Mulbo. */
  point?: number
  /** 0 when the device may still enter a code. */
  isOld?: number
}

export const inviteModel = Models.createClass({
  invitation: slot<LoadedRecord<InviteState>>(),

  initialize() {
    this.invitation = new LoadedRecord<InviteState>(this, '/invite/checkInvite')
  },
  get() {
    return this.invitation.get()
  },
  fetch() {
    return this.invitation.fetch()
  },

  /** Enters the code of the member who has recommended the app. Gives whether it counts. */
  async inviteClient(code: string) {
    const deviceUniqueId = await deviceUtil.getDeviceId()
    if (!deviceUniqueId) {
      message('暂时无法识别你的设备，请稍后再试')
      return false
    }
    const sent = await sendOnce<unknown>('invite code', {
      words: code,
      send: () => http.post('/invite/inviteClient', { code, deviceUniqueId }),
      async find() {
        const state = await ask.onTap<InviteState>('/invite/checkInvite')
        return state && (Number(state.sendClientId) ? state : null)
      },
    })
    if (!sent) return false
    message('输入邀请码成功')
    await this.fetch()
    return true
  },
})
export type inviteModel = InstanceType<typeof inviteModel>
