import { hmac } from '@noble/hashes/hmac.js'
import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** Default key of request tokens, which the app and the sample service share. */
export const SAMPLE_TOKEN_KEY = 'panquo-sample'

/**
 * Whether the token covers a parameter. It leaves out lists, objects and empty values such as 0, because they reach the
 * sample service in another form, for which it would compute another token.
 */
const isSignedParameter = (text: unknown) =>
  typeof text === 'string' && !/^(map)?\[/.test(text) && !['', '0', 'false', 'null', 'NaN'].includes(text)

/**
 * Returns the token that the sample service expects in a request. The app computes it from the request's parameters,
 * the sample service from the other fields of the query or body that contains the token.
 */
export function createSampleToken(fields: Record<string, unknown>, key = SAMPLE_TOKEN_KEY) {
  const signed = Object.entries(fields)
    .filter(([, text]) => isSignedParameter(text))
    .map(([name, text]) => `${name}=${text}`)
    .sort()
  return bytesToHex(hmac(md5, utf8ToBytes(key), utf8ToBytes(signed.join('\n'))))
}
