import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { LiveRoomEditView } from './LiveRoomEditView'
import { type LiveShareTag, liveRoomEditModel } from './liveRoomEditModel'

export const LiveRoomEditController = Controllers.createClass({
  models: { liveRoomEditModel, loginClientModel },

  initialize() {
    this.loadView(LiveRoomEditView)
  },

  onCreate() {
    return this.liveRoomEditModel.fetch()
  },
  onResume() {
    this.liveRoomEditModel.fetch()
  },

  gag() {
    return this.liveRoomEditModel.gag()
  },
  finishPlay() {
    this.liveRoomEditModel.finishPlay()
  },
  finishShareTag(tag: LiveShareTag) {
    return this.liveRoomEditModel.finishShareTag(tag)
  },
  follow() {
    return this.liveRoomEditModel.follow()
  },

  render() {
    const { lesson, members, hasFailed, educationCourseId } = this.liveRoomEditModel
    return {
      ...{ lesson, members, hasFailed, educationCourseId },
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type LiveRoomEditController = InstanceType<typeof LiveRoomEditController>
