import { requireOptionalNativeModule } from 'expo'
import { settings } from '@/core/settings'
import { encryptToken } from './encryptToken'

interface EncryptModule {
  /** Takes the canonical text of each parameter. The token needs no encoding in an address. */
  getToken(data: Record<string, string>): Promise<string>
}

/** Without the phone's own module, requests carry the token that the sample service knows. */
export const encryptModule: EncryptModule = requireOptionalNativeModule<EncryptModule>('EncryptModule') ?? {
  getToken: async (data) => encryptToken(data, settings.tokenKey),
}
