import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { MoodShowView } from './MoodShowView'
import { signinShowMoodModel } from './signinShowMoodModel'

/** Everybody tells their mood of the day. */
export const MoodShowController = Controllers.createClass({
  models: { signinShowMoodModel, loginClientModel },
  passes: { signinShowMoodModel: ['joinMoodShow'] },

  initialize() {
    this.loadView(whenLoaded(MoodShowView, ({ moodData }) => moodData, '晒心情'))
  },

  onCreate() {
    this.signinShowMoodModel.fetchMoodTypeData()
  },
  onShow() {
    this.signinShowMoodModel.fetchClientMoodData()
    this.signinShowMoodModel.fetchAllMoodData()
  },

  render() {
    const { own, words, allMoodData } = this.signinShowMoodModel
    return {
      moodData: own.get().get('data'),
      loading: own.loading,
      words: words.get(),
      wordsLoading: words.loading,
      allMoodData: allMoodData.get(),
      clientImage: this.loginClientModel.get().get('image'),
    }
  },
})
export type MoodShowController = InstanceType<typeof MoodShowController>
