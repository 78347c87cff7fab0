import { ActionSheet } from '@/components/ui/ActionSheet'
import { whenLoaded } from '@/components/ui/Loading'
import { Controllers, slot } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { loginClientModel } from '@/core/session/loginClientModel'
import { LiveClassroomView } from './LiveClassroomView'
import { liveCenterModel } from './liveCenterModel'

/** A teacher's lessons and series. The teacher also makes new ones here. */
export const LiveClassroomController = Controllers.createClass({
  models: { liveCenterModel, loginClientModel },
  passes: { liveCenterModel: ['fetch'] },

  onPublish: slot<() => void>(),

  initialize() {
    this.loadView(whenLoaded(LiveClassroomView, ({ classroom }) => !classroom.isEmpty()))
    // The teacher may have come back here before the new lesson was published.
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
