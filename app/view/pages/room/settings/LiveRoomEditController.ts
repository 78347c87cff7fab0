import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { liveRoomEditModel } from './liveRoomEditModel'
import { RoomSettings, SETTINGS } from './RoomSettings'

export const LiveRoomEditController = Controllers.createClass({
  models: { liveRoomEditModel, loginClientModel },
  passes: { liveRoomEditModel: ['gag', 'finishPlay', 'finishShareTag', 'follow'] },

  initialize() {
    this.loadView(whenLoaded(RoomSettings, ({ lesson }) => !lesson.isEmpty(), SETTINGS))
  },

  onShow() {
    this.liveRoomEditModel.fetch()
  },

  render() {
    const { lesson, educationCourseId } = this.liveRoomEditModel
    return {
      lesson: lesson.get(),
      loading: lesson.loading,
      educationCourseId,
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type LiveRoomEditController = InstanceType<typeof LiveRoomEditController>
