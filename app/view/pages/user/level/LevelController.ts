import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { LevelView } from './LevelView'
import { levelModel } from './levelModel'

export const LevelController = Controllers.createClass({
  models: { model: levelModel },

  initialize() {
    this.loadView(withLoadingPage(LevelView, ({ data }) => !data.isEmpty(), '我的等级'))
  },

  onShow() {
    this.model.fetch()
  },

  render() {
    return { data: this.model.get(), loading: this.model.record.loading }
  },
})
export type LevelController = InstanceType<typeof LevelController>
