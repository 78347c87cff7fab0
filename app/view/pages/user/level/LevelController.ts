import { Controllers } from '@/core/framework/createClass'
import { LevelView } from './LevelView'
import { levelModel } from './levelModel'

export const LevelController = Controllers.createClass({
  models: { model: levelModel },

  initialize() {
    this.loadView(LevelView)
  },

  onCreate() {
    return this.model.fetch()
  },

  render() {
    return { data: this.model.get(), hasFailed: this.model.hasFailed }
  },
})
export type LevelController = InstanceType<typeof LevelController>
