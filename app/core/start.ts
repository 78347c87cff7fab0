import { pushSdk } from '@/platform/push'
import { onUncaught } from '@/platform/uncaught'
import { followReturns } from './appReturn'
import { privacyConsent } from './device/privacyConsent'
import { analyseModule } from './errors/analyseModule'
import { errorHandle } from './errors/errorHandle'
import { http } from './http/http'
import { umessage } from './push/umessage'
import { startReactions } from './reactions'
import { drafts } from './sending/useDraft'
import { switchSplash } from './session/switchSplash'
import { onUserChange, userState } from './session/userState'

onUncaught(errorHandle)
pushSdk.init()
pushSdk.setListener(umessage.handleUserInfo)
privacyConsent.init()
drafts.restore()
userState.restore()
onUserChange(umessage.followUser)
onUserChange(switchSplash)
onUserChange(({ client }) => {
  if (Number(client.get('clientId'))) analyseModule.setUserId(String(client.get('clientId')))
})
startReactions()
followReturns()
http.start()
