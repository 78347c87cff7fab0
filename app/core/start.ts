import { pushSdk } from '@/platform/push'
import { onUncaughtError } from '@/platform/uncaught'
import { privacyConsent } from './device/privacyConsent'
import { analyseModule } from './errors/analyseModule'
import { errorHandle } from './errors/errorHandle'
import { registerGlobalHandlers } from './globalHandlers'
import { http } from './http/http'
import { umessage } from './push/umessage'
import { registerReloadAfterAbsence } from './registerReloadAfterAbsence'
import { drafts } from './sending/useDraft'
import { hideSplashForNewUsers } from './session/hideSplashForNewUsers'
import { onUserChange, userState } from './session/userState'

onUncaughtError(errorHandle)
pushSdk.init()
pushSdk.setListener(umessage.handleUserInfo)
privacyConsent.init()
drafts.restore()
userState.restore()
onUserChange(umessage.handleUserChange)
onUserChange(hideSplashForNewUsers)
onUserChange(({ client }) => {
  if (client.get('clientId')) analyseModule.setUserId(String(client.get('clientId')))
})
registerGlobalHandlers()
registerReloadAfterAbsence()
http.start()
