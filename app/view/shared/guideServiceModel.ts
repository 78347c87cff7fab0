import { declareField, Models } from '@/core/framework/createClass'
import { fetchData, sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { message } from '@/core/util/message'

/** Binds the account to WeChat, so that the user receives the app's messages in WeChat. */
export const guideServiceModel = Models.createClass({
  qrCode: declareField<LoadedRecord<{ qrCodeUrl: string }>>(),
  isBind: false,

  initialize() {
    this.qrCode = new LoadedRecord<{ qrCodeUrl: string }>(this, '/weixin/bindWx')
    this.isBind = this.getQueryArgv('isBind') === 'true'
  },

  fetch() {
    return this.qrCode.fetch()
  },

  /**
   * Resolves to true if the account is bound, and also if the request fails: the app shouldn't ask users to bind an
   * account that may be bound already. After a failure, `isBind` doesn't change.
   */
  async check() {
    const binding = await fetchData<{ data?: { weixinBindId?: number } } | null>('/weixin/getByBindWx')
    if (binding === undefined) return true
    this.isBind = Boolean(binding?.data?.weixinBindId)
    this.change()
    return this.isBind
  },

  async unbind() {
    if (!(await sendToServer.get('/weixin/delByBindWx'))) return
    message('解绑成功')
    // Don't leave this to the next `check`, which may fail.
    this.isBind = false
    this.change()
  },
})
export type guideServiceModel = InstanceType<typeof guideServiceModel>
