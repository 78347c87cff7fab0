import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import type { ImageSource } from 'expo-image'
import { url, withQuery } from '@/core/router/url'
import { settings } from '@/core/settings'
import { serviceTime } from '@/core/util/serviceTime'
import { sendsImageHeaders } from '@/platform/imageHeaders'
import { isOwnPicture, moveTo } from './imageUrl'

const HEADER_LIFETIME = 30 * 60
/** The headers are renewed while they still hold for this long. */
const HEADER_RESERVE = 10 * 60
const URL_LIFETIME = 10 * 60
const URL_RESERVE = 60

const now = () => Math.ceil(serviceTime() / 1000)
const digest = (text: string) => bytesToHex(md5(utf8ToBytes(text)))

let headers = { AuthSign: '', AuthExpire: '' }
let headersExpireAt = 0

/** The request headers that open every stored picture for a while. */
export function genSign() {
  if (headersExpireAt <= now() + HEADER_RESERVE) {
    headersExpireAt = now() + HEADER_LIFETIME
    const AuthExpire = headersExpireAt.toString(16)
    headers = { AuthSign: digest(settings.headerSigningKey + AuthExpire), AuthExpire }
  }
  return headers
}

/** The address that opens this one picture where no headers can be sent: in web pages and in the preview. */
export function genTimeStampSignUrl(address: string) {
  if (!isOwnPicture(address)) return address
  const expiry = (now() + URL_LIFETIME).toString(16)
  const path = encodeURI(url.toInfo(address).originpathname)
  const sign = digest(settings.urlSigningKey + path + expiry)
  return withQuery(moveTo(settings.urlSignedImageHost, address), { sign, t: expiry })
}

const signedUrls = new Map<string, { signed: string; renewAt: number }>()

/** Keeps the signed address while it holds: with another signature the picture would load anew on every redraw. */
function keptSignedUrl(address: string) {
  const kept = signedUrls.get(address)
  if (kept && kept.renewAt > now()) return kept.signed
  const signed = genTimeStampSignUrl(address)
  signedUrls.set(address, { signed, renewAt: now() + URL_LIFETIME - URL_RESERVE })
  return signed
}

/** What an image view loads a picture from; only the product's own pictures are signed. */
export function genSignSource(address: string): ImageSource {
  if (!isOwnPicture(address)) return { uri: address }
  if (!sendsImageHeaders) return { uri: keptSignedUrl(address) }
  return { uri: moveTo(settings.headerSignedImageHost, address), headers: genSign() }
}
