import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { sendOnce } from '@/core/sending/sendOnce'
import { message } from '@/core/util/message'

const APPEAL_NOTICE = 10035

/** An appeal that the user has filed. */
export interface BlockAppeal {
  blocklistAppealsId: number
  nickname: string
  phone: string
  /** 1 waits, 2 is looked into, 3 failed, 4 succeeded. */
  state: number
  /** Why it failed. */
  results: string
  createTime: string
}

/** Who appeals. The captcha was sent to the phone. */
export interface AppealForm {
  nickname: string
  phone: string
  captcha: string
}

/** What a blocked user can do about it. */
export const appealModel = Models.createClass({
  /** Its content is HTML. */
  notice: slot<LoadedRecord<{ content: string }>>(),
  appeals: [] as readonly BlockAppeal[],

  initialize() {
    this.notice = new LoadedRecord<{ content: string }>(this, '/notice/get', { noticeId: APPEAL_NOTICE })
  },

  fetchTip() {
    return this.notice.fetch()
  },

  async fetchAppealStatus(form: AppealForm) {
    const answer = await ask.onTap<{ data: BlockAppeal[] | null }>('/block/getAppeals', form)
    if (!answer) return
    this.appeals = answer.data ?? []
    this.change()
    if (!this.appeals.length) message('暂无申诉记录')
  },

  /** Resolves to whether a captcha is on its way. */
  fetchCode: (phone: string) => tell('/block/getCaptcha', { phone }),

  async appeal(form: AppealForm) {
    const sent = await sendOnce('appeal', { words: form, send: () => http.post('/block/addAppeal', form) })
    if (sent) message('申诉已提交！\n请耐心等候申诉结果！')
  },
})
export type appealModel = InstanceType<typeof appealModel>
