import { Controllers } from '@/core/framework/createClass'
import { ClassifyVideoView } from './ClassifyVideoView'
import { classifyVideoModel } from './classifyVideoModel'

/** The page that lists all collections of baking videos. */
export const ClassifyVideoController = Controllers.createClass({
  models: { classifyVideoModel },

  initialize() {
    this.loadView(ClassifyVideoView)
  },

  onShow() {
    this.classifyVideoModel.fetch()
  },

  render() {
    return { data: this.classifyVideoModel.get() }
  },
})
export type ClassifyVideoController = InstanceType<typeof ClassifyVideoController>
