import { deviceUtil } from '@/core/device/deviceUtil'
import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { message } from '@/core/util/message'

/** The user's own invite code, and the person who has invited the user. */
interface InviteState {
  clientId: number
  code: string
  /** Id of the user whose invite code was entered on this device, or 0. */
  sendClientId: number
  sendClientName: string
  sendClientImage: string
  /** Reward for an invitation in Mulbo, the app's reward points. */
  point?: number
  /** 0 if an invite code can still be entered on this device. */
  isOld?: number
}

export const inviteModel = Models.createClass({
  invitation: declareField<LoadedRecord<InviteState>>(),

  initialize() {
    this.invitation = new LoadedRecord<InviteState>(this, '/invite/checkInvite')
  },
  get() {
    return this.invitation.get()
  },
  fetch() {
    return this.invitation.fetch()
  },

  /** Submits the invite code of the person who recommended the app. */
  async inviteClient(code: string) {
    const deviceUniqueId = await deviceUtil.getDeviceId()
    if (!deviceUniqueId) {
      message('暂时无法识别你的设备，请稍后再试')
      return false
    }
    const isAccepted = await sendToServer('/invite/inviteClient', { code, deviceUniqueId })
    if (isAccepted) message('输入邀请码成功')
    // After a lost response, too: if the server has accepted the code, the page now shows who has invited the user.
    await this.fetch()
    return isAccepted
  },
})
export type inviteModel = InstanceType<typeof inviteModel>
