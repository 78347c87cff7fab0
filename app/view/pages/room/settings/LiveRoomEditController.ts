import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { LiveRoomEditView } from './LiveRoomEditView'
import { liveRoomEditModel } from './liveRoomEditModel'

export const LiveRoomEditController = Controllers.createClass({
  models: { liveRoomEditModel, loginClientModel },
  passes: { liveRoomEditModel: ['gag', 'finishPlay', 'finishShareTag', 'follow'] },

  initialize() {
    this.loadView(LiveRoomEditView)
  },

  onShow() {
    this.liveRoomEditModel.fetch()
  },

  render() {
    const { lesson, educationCourseId } = this.liveRoomEditModel
    return {
      ...{ lesson: lesson.get(), loading: lesson.loading, educationCourseId },
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type LiveRoomEditController = InstanceType<typeof LiveRoomEditController>
