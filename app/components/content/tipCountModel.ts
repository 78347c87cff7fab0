import { dailyCounter } from '@/core/device/dailyCounter'
import { Models } from '@/core/framework/createClass'

const ADD_TIP_HIDDEN_KEY = 'pqo_add_tip_hidden'

/** True until the stored answer is known, so that the tip never flashes. */
let isHidden = true

/** The user has found the publish button, or has published something without it. */
export function endPublishTip() {
  isHidden = true
  dailyCounter.setItem(ADD_TIP_HIDDEN_KEY, 'true')
}

/** Whether the tip that points at the publish button has done its work. */
export const tipCountModel = Models.createClass({
  async initialize() {
    isHidden = (await dailyCounter.getItem(ADD_TIP_HIDDEN_KEY)) === 'true'
    this.change()
  },

  get isTipHidden(): boolean {
    return isHidden
  },

  hideTip() {
    endPublishTip()
    this.change()
  },
})
export type tipCountModel = InstanceType<typeof tipCountModel>
