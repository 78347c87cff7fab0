import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'

/** Whether the user gets messages from the service's WeChat account, and the QR code that begins it. */
export const guideServiceModel = Models.createClass({
  qrCodeUrl: '',
  /** The last load of the QR code was refused or never answered. */
  hasFailed: false,
  isBind: false,

  initialize() {
    this.isBind = this.getQueryArgv('isBind') === 'true'
  },

  async fetch() {
    this.hasFailed = false
    this.change()
    const answer = await ask<{ qrCodeUrl: string }>('/weixin/bindWx')
    this.hasFailed = !answer
    if (answer) this.qrCodeUrl = answer.qrCodeUrl
    this.change()
  },

  /** Gives true also when nobody knows, so that nobody is asked to bind twice; `isBind` then stays as it was. */
  async check() {
    const { code, msg, data } = await http.get<{ data?: { weixinBindId?: number } }>('/weixin/getByBindWx')
    if (code !== 0) {
      message(msg)
      return true
    }
    this.isBind = Boolean(data.data?.weixinBindId)
    this.change()
    return this.isBind
  },

  async unbind() {
    if (await tell.get('/weixin/delByBindWx')) message('解绑成功')
  },
})
export type guideServiceModel = InstanceType<typeof guideServiceModel>
