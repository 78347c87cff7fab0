import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { applyStates, type ExpertStatus, type MasterApplication } from './masterTypes'

const RULES = 10074

/** Whether the user is an expert, and how far the application has come. All is absent before the first answer. */
export const applyTalentModel = Models.createClass({
  /** The rules, in HTML. */
  content: slot<string | undefined>(),
  status: slot<ExpertStatus | undefined>(),
  progressData: slot<MasterApplication | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  async fetch() {
    const results = await Promise.all([this.fetchContent(), this.fetchTalenter(), this.fetchApplyProgress()])
    this.hasFailed = results.includes(false)
    this.change()
  },

  async fetchContent() {
    const notice = await ask<{ content: string }>('/notice/get', { noticeId: RULES })
    if (notice) this.content = notice.content
    return Boolean(notice)
  },
  async fetchTalenter() {
    const status = await ask<ExpertStatus>('/medal/isMaster')
    if (status) this.status = status
    this.change()
    return Boolean(status)
  },
  async fetchApplyProgress() {
    const { code, msg, data } = await http.getOnTap<MasterApplication | null>('/medal/getApply')
    if (code === 0) this.progressData = data ?? { isDeal: applyStates.none }
    else message(msg)
    this.change()
    return code === 0
  },

  /** What the user reads next tells how it stands, also when the answer was lost. */
  async applyMedalApi() {
    if (await tell.get('/medal/applyMedal')) {
      message('你的申请已提交，请耐心等候')
      this.progressData = { isDeal: applyStates.waiting }
      this.change()
    }
    await Promise.all([this.fetchApplyProgress(), this.fetchTalenter()])
  },
})
export type applyTalentModel = InstanceType<typeof applyTalentModel>
