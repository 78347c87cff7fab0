import { pushSdk } from '@/platform/push'
import { onUncaught } from '@/platform/uncaught'
import { followReturns } from './appReturn'
import { privacyConsent } from './device/privacyConsent'
import { errorHandle } from './errors/errorHandle'
import { http } from './http/http'
import { umessage } from './push/umessage'
import { startReactions } from './reactions'
import { loginClientModel } from './session/loginClientModel'
import { switchSplash } from './session/switchSplash'
import { onUserChange } from './session/userState'

onUncaught(errorHandle)
pushSdk.init()
pushSdk.setListener(umessage.handleUserInfo)
privacyConsent.init()
new loginClientModel().getInitPromise()
onUserChange(umessage.followUser)
onUserChange(switchSplash)
startReactions()
followReturns()
http.start()
