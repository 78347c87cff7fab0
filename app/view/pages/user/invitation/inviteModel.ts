import { deviceUtil } from '@/core/device/deviceUtil'
import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'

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

/** It has no code before it has been fetched. */
export const inviteModel = Models.createClass({
  data: rec({}) as Immutable<InviteState>,
  /** The last load was refused or never answered. */
  hasFailed: false,

  get() {
    return this.data
  },

  async fetch() {
    const data = await ask<InviteState>('/invite/checkInvite')
    this.hasFailed = !data
    if (data) this.data = toImmutable(data)
    this.change()
  },

  /** Enters the code of the member who has recommended the app. */
  async inviteClient(code: string) {
    const deviceUniqueId = await deviceUtil.getDeviceId()
    if (!deviceUniqueId) return message('暂时无法识别你的设备，请稍后再试')
    if (!(await tell('/invite/inviteClient', { code, deviceUniqueId }))) return
    message('输入邀请码成功')
    await this.fetch()
  },
})
export type inviteModel = InstanceType<typeof inviteModel>
