import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { message } from '@/core/util/message'
import {
  type ExpertApplication,
  type ExpertStatus,
  type ExpertStatusAndApplication,
  expertApplicationStates,
} from './masterTypes'

const RULES_NOTICE_ID = 10074

/** Loads whether the user is a certified expert, and the state of their application. Also sends the application. */
export const applyTalentModel = Models.createClass({
  /** The rules for experts, as HTML. */
  rules: declareField<LoadedRecord<{ content: string }>>(),
  application: declareField<LoadedRecord<ExpertStatusAndApplication>>(),

  initialize() {
    this.rules = new LoadedRecord<{ content: string }>(this, '/notice/get', { noticeId: RULES_NOTICE_ID })
    this.application = new LoadedRecord(this, async (get) => {
      const [status, progress] = await Promise.all([
        get<ExpertStatus>('/medal/isMaster'),
        get<ExpertApplication | null>('/medal/getApply'),
      ])
      if (status && progress !== undefined) return { isDeal: expertApplicationStates.none, ...progress, ...status }
    })
  },

  fetch() {
    return Promise.all([this.rules.fetch(), this.application.fetch()])
  },

  /**
   * Sends the application. Reloads its state even after an error: the server may have received the application although
   * its response was lost.
   */
  async applyMedalApi() {
    if (await sendToServer.get('/medal/applyMedal')) {
      message('你的申请已提交，请耐心等候')
      this.application.setItem(this.application.get().set('isDeal', expertApplicationStates.waiting))
      this.change()
    }
    await this.application.fetch()
  },
})
export type applyTalentModel = InstanceType<typeof applyTalentModel>
