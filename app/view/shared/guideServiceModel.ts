import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { message } from '@/core/util/message'

/** Whether the user gets messages from the service's WeChat account, and the QR code that begins it. */
export const guideServiceModel = Models.createClass({
  qrCode: slot<LoadedRecord<{ qrCodeUrl: string }>>(),
  isBind: false,

  initialize() {
    this.qrCode = new LoadedRecord<{ qrCodeUrl: string }>(this, '/weixin/bindWx')
    this.isBind = this.getQueryArgv('isBind') === 'true'
  },

  fetch() {
    return this.qrCode.fetch()
  },

  /** Gives true also when nobody knows, so that nobody is asked to bind twice; `isBind` then stays as it was. */
  async check() {
    const binding = await ask<{ data?: { weixinBindId?: number } } | null>('/weixin/getByBindWx')
    if (binding === undefined) return true
    this.isBind = Boolean(binding?.data?.weixinBindId)
    this.change()
    return this.isBind
  },

  async unbind() {
    if (await tell.get('/weixin/delByBindWx')) message('解绑成功')
  },
})
export type guideServiceModel = InstanceType<typeof guideServiceModel>
