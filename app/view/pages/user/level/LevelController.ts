import { Controllers } from '@/core/framework/createClass'
import { loginState } from '@/core/session/loginState'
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
  /** Loads once for each user: a guest comes back from the login. */
  onResume() {
    if (this.model.get().get('clientId') !== loginState.getClientId()) this.model.fetch()
  },

  render() {
    return { data: this.model.get(), hasFailed: this.model.hasFailed }
  },
})
export type LevelController = InstanceType<typeof LevelController>
