import { cbc } from '@noble/ciphers/aes.js'
import { utf8ToBytes } from '@noble/hashes/utils.js'
import { encodeBase64 } from '@/core/util/base64'

/** Encrypts the text with AES-128-CBC and returns it as Base64. `key` and `iv` have 16 characters each. */
export const encrypt = (text: string, key: string, iv: string) =>
  encodeBase64(cbc(utf8ToBytes(key), utf8ToBytes(iv)).encrypt(utf8ToBytes(text)))
