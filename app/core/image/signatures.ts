import type { ImageSource } from 'expo-image'
import { url, withQuery } from '@/core/router/url'
import { settings } from '@/core/settings'
import { computeMd5 } from '@/core/util/computeMd5'
import { getServerTimestamp } from '@/core/util/serverTime'
import { canSendImageHeaders } from '@/platform/imageHeaders'
import { isOnImageServer, replaceImageHost } from './imageUrl'

const HEADER_LIFETIME_SECONDS = 30 * 60
/** The headers are renewed when they expire in less than this time. */
const HEADER_RENEWAL_SECONDS = 10 * 60
const URL_LIFETIME_SECONDS = 10 * 60
const URL_RENEWAL_SECONDS = 60

const getServerSeconds = () => Math.ceil(getServerTimestamp() / 1000)

let signatureHeaders = { AuthSign: '', AuthExpire: '' }
let headersExpireAt = 0

/** Returns request headers that give access to all images on the app's own servers for up to 30 minutes. */
export function genSign() {
  if (headersExpireAt <= getServerSeconds() + HEADER_RENEWAL_SECONDS) {
    headersExpireAt = getServerSeconds() + HEADER_LIFETIME_SECONDS
    const AuthExpire = headersExpireAt.toString(16)
    signatureHeaders = { AuthSign: computeMd5(settings.headerSigningKey + AuthExpire), AuthExpire }
  }
  return signatureHeaders
}

/**
 * Returns a signed URL of an image, for places that can't send request headers: web pages, downloads and the image
 * viewer.
 */
export function genTimeStampSignUrl(address: string) {
  if (!isOnImageServer(address)) return address
  const expiry = (getServerSeconds() + URL_LIFETIME_SECONDS).toString(16)
  const path = encodeURI(url.toInfo(address).originpathname)
  const sign = computeMd5(settings.urlSigningKey + path + expiry)
  return withQuery(replaceImageHost(settings.urlSignedImageHost, address), { sign, t: expiry })
}

const signedUrls = new Map<string, { signed: string; renewAt: number }>()

/** Reuses a signed URL until it's about to expire. With a new signature, the image would load again on every render. */
function getCachedSignedUrl(address: string) {
  const kept = signedUrls.get(address)
  if (kept && kept.renewAt > getServerSeconds()) return kept.signed
  const signed = genTimeStampSignUrl(address)
  signedUrls.set(address, { signed, renewAt: getServerSeconds() + URL_LIFETIME_SECONDS - URL_RENEWAL_SECONDS })
  return signed
}

/** Returns the source for an image component. Only images on the app's own servers are signed. */
export function genSignSource(address: string): ImageSource {
  if (!isOnImageServer(address)) return { uri: address }
  if (!canSendImageHeaders) return { uri: getCachedSignedUrl(address) }
  return { uri: replaceImageHost(settings.headerSignedImageHost, address), headers: genSign() }
}
