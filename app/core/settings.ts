import { origin } from '@/platform/origin'

/**
 * Everything that differs between deployments, read from `EXPO_PUBLIC_…` when the app is built.
 * The defaults fit the sample service, wherever it runs.
 */
const text = (value: string | undefined, fallback: string) => value || fallback

// Metro replaces each of these by its value, so they must be written out in full.
const env = {
  host: process.env.EXPO_PUBLIC_HOST,
  apiHost: process.env.EXPO_PUBLIC_API_HOST,
  apiHost1: process.env.EXPO_PUBLIC_API_HOST_1,
  domain: process.env.EXPO_PUBLIC_DOMAIN,
  innerVersion: process.env.EXPO_PUBLIC_INNER_VERSION,
  imageHost: process.env.EXPO_PUBLIC_IMAGE_HOST,
  headerSignedImageHost: process.env.EXPO_PUBLIC_HEADER_SIGNED_IMAGE_HOST,
  urlSignedImageHost: process.env.EXPO_PUBLIC_URL_SIGNED_IMAGE_HOST,
  headerSigningKey: process.env.EXPO_PUBLIC_HEADER_SIGNING_KEY,
  urlSigningKey: process.env.EXPO_PUBLIC_URL_SIGNING_KEY,
}

const host = text(env.host, origin)
const imageHost = text(env.imageHost, host.replace(/^https?:\/\//, ''))

export const settings = {
  /** Base URL of the web site, without a final "/". */
  host,
  /** Base URLs of the two API hosts. */
  apiHost: text(env.apiHost, `${host}/api`),
  apiHost1: text(env.apiHost1, `${host}/api2`),
  /** The domain that short links and pictures of the service lie on. */
  domain: text(env.domain, 'panquo.test'),
  innerVersion: text(env.innerVersion, ''),
  /** The host in the addresses of stored pictures, and the two that serve them to signed requests. */
  imageHost,
  headerSignedImageHost: text(env.headerSignedImageHost, imageHost),
  urlSignedImageHost: text(env.urlSignedImageHost, imageHost),
  /** 40 hexadecimal characters each. */
  headerSigningKey: text(env.headerSigningKey, '0'.repeat(40)),
  urlSigningKey: text(env.urlSigningKey, '0'.repeat(40)),
} as const
