import { dailyCounter } from '@/core/device/dailyCounter'
import { Models } from '@/core/framework/createClass'

const PUBLISH_TIP_HIDDEN_KEY = 'pqo_add_tip_hidden'

/**
 * Whether the tip that points to the publish button is hidden. True until the stored value is loaded, so that a hidden
 * tip doesn't appear briefly.
 */
let isPublishTipHidden = true

/** Called when the user has pressed the publish button, or published something without it. */
export function hidePublishTip() {
  isPublishTipHidden = true
  dailyCounter.setItem(PUBLISH_TIP_HIDDEN_KEY, 'true')
}

/**
 * Whether to show the tip that points to the publish button. It's shown until the user has pressed that button, or has
 * published something without it.
 */
export const tipCountModel = Models.createClass({
  async initialize() {
    isPublishTipHidden = (await dailyCounter.getItem(PUBLISH_TIP_HIDDEN_KEY)) === 'true'
    this.change()
  },

  get isTipHidden(): boolean {
    return isPublishTipHidden
  },

  hideTip() {
    hidePublishTip()
    this.change()
  },
})
export type tipCountModel = InstanceType<typeof tipCountModel>
