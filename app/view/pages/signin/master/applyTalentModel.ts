import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { toImmutable } from '@/core/util/immutable'
import { applyStates, type ExpertStatus, type MasterApplication } from './masterTypes'

const RULES = 10074

/** Whether the user is an expert, and how far the application has come. */
export const applyTalentModel = Models.createClass({
  /** In HTML. */
  rules: slot<LoadedRecord<{ content: string }>>(),
  status: slot<LoadedRecord<ExpertStatus>>(),
  progress: slot<LoadedRecord<MasterApplication>>(),

  initialize() {
    this.rules = new LoadedRecord<{ content: string }>(this, '/notice/get', { noticeId: RULES })
    this.status = new LoadedRecord<ExpertStatus>(this, '/medal/isMaster')
    this.progress = new LoadedRecord(this, async (get) => {
      const application = await get<MasterApplication | null>('/medal/getApply')
      return application === null ? { isDeal: applyStates.none } : application
    })
  },

  async fetch() {
    await Promise.all([this.rules, this.status, this.progress].map((record) => record.fetch()))
  },
  get loading() {
    const hasFailed = [this.rules, this.status, this.progress].some((record) => record.hasFailed)
    return { hasFailed, onRetry: () => this.fetch() }
  },

  /** What the user reads next tells how it stands, also when the answer was lost. */
  async applyMedalApi() {
    if (await tell.get('/medal/applyMedal')) {
      message('你的申请已提交，请耐心等候')
      this.progress.setItem(toImmutable({ isDeal: applyStates.waiting }))
      this.change()
    }
    await Promise.all([this.progress.fetch(), this.status.fetch()])
  },
})
export type applyTalentModel = InstanceType<typeof applyTalentModel>
