import { analyseModule } from '@/core/errors/analyseModule'
import { loginState } from './loginState'

export function trackUnfollowEvent(clientId: number | string) {
  analyseModule.trackEventWithMap('click_unfollow', {
    selfClientId: String(loginState.getClientId() || ''),
    targetClientId: String(clientId),
  })
}
