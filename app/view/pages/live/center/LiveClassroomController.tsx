import { ActionSheet } from '@/components/ui/ActionSheet'
import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers, declareField } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { loginClientModel } from '@/core/session/loginClientModel'
import { LiveClassroomView } from './LiveClassroomView'
import { liveCenterModel } from './liveCenterModel'

/** A teacher's page with their live lessons and series. The teacher can create new ones here. */
export const LiveClassroomController = Controllers.createClass({
  models: { liveCenterModel, loginClientModel },
  passes: { liveCenterModel: ['fetch'] },

  onPublish: declareField<() => void>(),

  initialize() {
    this.loadView(withLoadingPage(LiveClassroomView, ({ classroom }) => !classroom.isEmpty()))
    // Reload when a lesson is published: the teacher may have returned here while the request was still pending.
    this.onPublish = () => void (this.isOnTop() && this.fetch())
  },
  onCreate() {
    appEventBus.on(appEvents.PUBLISH_LIVE_LESSON, this.onPublish)
  },
  onDestroy() {
    appEventBus.off(appEvents.PUBLISH_LIVE_LESSON, this.onPublish)
  },
  onShow() {
    this.fetch()
  },

  create() {
    const buttons = [
      { text: '新建课程', onPress: () => page.go('/live/create/lesson') },
      { text: '系列课程', onPress: () => page.go('/live/create/series') },
    ]
    page.showView(<ActionSheet buttons={buttons} otherButton={{ text: '取消' }} />)
  },

  render() {
    const classroom = this.liveCenterModel.get()
    const isOwner = this.loginClientModel.isUser(classroom.get('teacherInfo')?.get('clientId'))
    return { classroom, loading: this.liveCenterModel.record.loading, isOwner }
  },
})
export type LiveClassroomController = InstanceType<typeof LiveClassroomController>
