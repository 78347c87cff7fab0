import { hmac } from '@noble/hashes/hmac.js'
import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** Default key of request tokens, which the app and the sample service share. */
export const SAMPLE_TOKEN_KEY = 'panquo-sample'

/**
 * Whether a parameter is included in the token. Lists, objects and empty values such as 0 aren't: they reach the sample
 * service in another form, so it would compute another token from them.
 */
const isSignedParameter = (text: unknown) =>
  typeof text === 'string' && !/^(map)?\[/.test(text) && !['', '0', 'false', 'null', 'NaN'].includes(text)

/**
 * Returns the token that signs a request. The app sends it along with the request's parameters. The sample service
 * computes it again from these parameters, and rejects the request if the tokens differ.
 */
export function createSampleToken(fields: Record<string, unknown>, key = SAMPLE_TOKEN_KEY) {
  const signed = Object.entries(fields)
    .filter(([, text]) => isSignedParameter(text))
    .map(([name, text]) => `${name}=${text}`)
    .sort()
  return bytesToHex(hmac(md5, utf8ToBytes(key), utf8ToBytes(signed.join('\n'))))
}
