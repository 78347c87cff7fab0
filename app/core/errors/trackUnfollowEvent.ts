import { loginState } from '@/core/session/loginState'
import { analyseModule } from './analyseModule'

export function trackUnfollowEvent(clientId: number | string) {
  analyseModule.trackEventWithMap('click_unfollow', {
    selfClientId: String(loginState.getClientId() || ''),
    targetClientId: String(clientId),
  })
}
