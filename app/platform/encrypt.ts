import { requireOptionalNativeModule } from 'expo'
import { settings } from '@/core/settings'
import { createSampleToken } from './sampleToken'

interface EncryptModule {
  /**
   * Resolves to the token that signs a request. `data` holds the request's parameters as strings. The token can be put
   * into a URL without encoding.
   */
  getToken(data: Record<string, string>): Promise<string>
}

/** Signs requests. Builds without the native module create the tokens that the sample service accepts. */
export const encryptModule: EncryptModule = requireOptionalNativeModule<EncryptModule>('EncryptModule') ?? {
  getToken: async (data) => createSampleToken(data, settings.tokenKey),
}
