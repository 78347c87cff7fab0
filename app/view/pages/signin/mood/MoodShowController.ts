import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { MoodShowView } from './MoodShowView'
import { signinShowMoodModel } from './signinShowMoodModel'

/** Page where users post their mood of the day, and see the moods of others. */
export const MoodShowController = Controllers.createClass({
  models: { signinShowMoodModel, loginClientModel },
  passes: { signinShowMoodModel: ['joinMoodShow'] },

  initialize() {
    this.loadView(withLoadingPage(MoodShowView, ({ moodData }) => moodData, '晒心情'))
  },

  onCreate() {
    this.signinShowMoodModel.fetchMoodTypeData()
  },
  onShow() {
    this.signinShowMoodModel.fetchClientMoodData()
    this.signinShowMoodModel.fetchAllMoodData()
  },

  render() {
    const { ownMoods, words, allMoodData } = this.signinShowMoodModel
    return {
      moodData: ownMoods.get().get('data'),
      loading: ownMoods.loading,
      words: words.get(),
      wordsLoading: words.loading,
      allMoodData: allMoodData.get(),
      clientImage: this.loginClientModel.get().get('image'),
    }
  },
})
export type MoodShowController = InstanceType<typeof MoodShowController>
