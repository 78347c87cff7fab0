import { cbc } from '@noble/ciphers/aes.js'
import { utf8ToBytes } from '@noble/hashes/utils.js'
import { encodeBase64 } from '@/core/util/base64'

/** AES-128-CBC of the text in Base64. Key and IV have 16 characters each. */
export const encrypt = (text: string, key: string, iv: string) =>
  encodeBase64(cbc(utf8ToBytes(key), utf8ToBytes(iv)).encrypt(utf8ToBytes(text)))
