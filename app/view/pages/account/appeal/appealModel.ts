import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'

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
  /** HTML */
  tipData: slot<string | undefined>(),
  /** The last load of it was refused or never answered. */
  hasFailed: false,
  appeals: [] as readonly BlockAppeal[],

  async fetchTip() {
    const notice = await ask<{ content: string }>('/notice/get', { noticeId: APPEAL_NOTICE })
    this.hasFailed = !notice
    this.tipData = notice?.content
    this.change()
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
    if (await tell('/block/addAppeal', form)) message('申诉已提交！\n请耐心等候申诉结果！')
  },
})
export type appealModel = InstanceType<typeof appealModel>
