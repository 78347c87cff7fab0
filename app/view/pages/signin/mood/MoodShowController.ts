import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { MoodShowView } from './MoodShowView'
import { signinShowMoodModel } from './signinShowMoodModel'

/** Everybody tells their mood of the day. */
export const MoodShowController = Controllers.createClass({
  models: { signinShowMoodModel, loginClientModel },

  initialize() {
    this.loadView(MoodShowView)
  },

  onCreate() {
    this.fetchMoodTypeData()
    return this.onResume()
  },
  onResume() {
    return Promise.all([this.signinShowMoodModel.fetchClientMoodData(), this.fetchAllMoodData()])
  },

  fetchMoodTypeData() {
    return this.signinShowMoodModel.fetchMoodTypeData()
  },
  fetchAllMoodData() {
    return this.signinShowMoodModel.fetchAllMoodData()
  },
  fetchAllMoodDataMore() {
    return this.signinShowMoodModel.fetchAllMoodDataMore()
  },
  joinMoodShow(mood: string) {
    return this.signinShowMoodModel.joinMoodShow(mood)
  },

  render() {
    const { signinShowMoodModel, loginClientModel } = this
    return {
      moodData: signinShowMoodModel.getMoodData(),
      hasFailed: signinShowMoodModel.hasFailed,
      moodTypeData: signinShowMoodModel.getMoodTypeData(),
      allMoodData: signinShowMoodModel.getAllMoodData(),
      clientImage: loginClientModel.get().get('image'),
    }
  },
})
export type MoodShowController = InstanceType<typeof MoodShowController>
