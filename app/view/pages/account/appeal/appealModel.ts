import { declareField, Models } from '@/core/framework/createClass'
import { fetchData, sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { message } from '@/core/util/message'

const APPEAL_NOTICE_ID = 10035

/** A blocked user's request to be unblocked. */
export interface BlockAppeal {
  blocklistAppealsId: number
  nickname: string
  phone: string
  /** 1 pending, 2 in review, 3 rejected, 4 accepted. */
  state: number
  /** Reason for the rejection. */
  results: string
  createTime: string
}

/** Identifies the user who appeals. `captcha` is the SMS code that was sent to `phone`. */
export interface AppealForm {
  nickname: string
  phone: string
  captcha: string
}

export const appealModel = Models.createClass({
  /** Text that explains how to appeal. `content` is HTML. */
  notice: declareField<LoadedRecord<{ content: string }>>(),
  appeals: [] as readonly BlockAppeal[],

  initialize() {
    this.notice = new LoadedRecord<{ content: string }>(this, '/notice/get', { noticeId: APPEAL_NOTICE_ID })
  },

  fetchTip() {
    return this.notice.fetch()
  },

  async fetchAppealStatus(form: AppealForm) {
    const answer = await fetchData.onTap<{ data: BlockAppeal[] | null }>('/block/getAppeals', form)
    if (!answer) return
    this.appeals = answer.data ?? []
    this.change()
    if (!this.appeals.length) message('暂无申诉记录')
  },

  /** Asks the server to send an SMS code to the phone number. */
  fetchCode: (phone: string) => sendToServer('/block/getCaptcha', { phone }),

  async appeal(form: AppealForm) {
    if (await sendToServer('/block/addAppeal', form)) message('申诉已提交！\n请耐心等候申诉结果！')
  },
})
export type appealModel = InstanceType<typeof appealModel>
