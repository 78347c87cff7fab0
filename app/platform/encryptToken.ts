import { hmac } from '@noble/hashes/hmac.js'
import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** The key that the app and the sample service share unless a setting names another. */
export const SAMPLE_TOKEN_KEY = 'panquo-sample'

/**
 * Lists and records are spread over several fields on their way, and a 0 arrives as the text "0":
 * only what both ends see alike enters the token.
 */
const isSigned = (text: unknown) =>
  typeof text === 'string' && !/^(map)?\[/.test(text) && !['', '0', 'false', 'null', 'NaN'].includes(text)

/**
 * The request token as the sample service checks it. The app makes it from its parameters' texts, the service
 * from the other fields of the part, query or body, that the token came in.
 */
export function encryptToken(fields: Record<string, unknown>, key = SAMPLE_TOKEN_KEY) {
  const signed = Object.entries(fields)
    .filter(([, text]) => isSigned(text))
    .map(([name, text]) => `${name}=${text}`)
    .sort()
  return bytesToHex(hmac(md5, utf8ToBytes(key), utf8ToBytes(signed.join('\n'))))
}
