import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { loginState } from '@/core/session/loginState'
import { liveRoomEditModel } from './liveRoomEditModel'
import { RoomSettings, SETTINGS_TITLE } from './RoomSettings'

export const LiveRoomEditController = Controllers.createClass({
  models: { liveRoomEditModel },
  passes: { liveRoomEditModel: ['gag', 'finishPlay', 'finishShareTag', 'follow'] },

  initialize() {
    this.loadView(withLoadingPage(RoomSettings, ({ lesson }) => !lesson.isEmpty(), SETTINGS_TITLE))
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
      loginClientId: loginState.getClientId(),
    }
  },
})
export type LiveRoomEditController = InstanceType<typeof LiveRoomEditController>
