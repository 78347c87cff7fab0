import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { message } from '@/core/util/message'
import { applyStates, type ExpertState, type ExpertStatus, type MasterApplication } from './masterTypes'

const RULES = 10074

/** Whether the user is an expert, and how far the application has come. */
export const applyTalentModel = Models.createClass({
  /** In HTML. */
  rules: slot<LoadedRecord<{ content: string }>>(),
  application: slot<LoadedRecord<ExpertState>>(),

  initialize() {
    this.rules = new LoadedRecord<{ content: string }>(this, '/notice/get', { noticeId: RULES })
    this.application = new LoadedRecord(this, async (get) => {
      const [status, progress] = await Promise.all([
        get<ExpertStatus>('/medal/isMaster'),
        get<MasterApplication | null>('/medal/getApply'),
      ])
      if (status && progress !== undefined) return { isDeal: applyStates.none, ...progress, ...status }
    })
  },

  fetch() {
    return Promise.all([this.rules.fetch(), this.application.fetch()])
  },

  /** What the user reads next tells how it stands, also when the answer was lost. */
  async applyMedalApi() {
    if (await tell.get('/medal/applyMedal')) {
      message('你的申请已提交，请耐心等候')
      this.application.setItem(this.application.get().set('isDeal', applyStates.waiting))
      this.change()
    }
    await this.application.fetch()
  },
})
export type applyTalentModel = InstanceType<typeof applyTalentModel>
