import { SAMPLE_LOGIN_IV, SAMPLE_LOGIN_KEY } from '@/platform/loginKeys'
import { sampleServiceUrl } from '@/platform/sampleServiceUrl'
import { SAMPLE_TOKEN_KEY } from '@/platform/sampleToken'

// Metro replaces each `process.env.EXPO_PUBLIC_…` with its value when it builds the app. It only finds names that are
// written out, not computed ones.
const host: string = process.env.EXPO_PUBLIC_HOST || sampleServiceUrl
const imageBaseUrl: string = process.env.EXPO_PUBLIC_IMAGE_URL || `${host}/cdn`
const imageHost = imageBaseUrl.split('/')[2]

/**
 * Everything that differs between deployments, read from `EXPO_PUBLIC_…` environment variables when the app is built.
 * The defaults are for the sample service.
 */
const values = {
  /** Base URL of the website, without a trailing slash. */
  host,
  /** Base URLs of the API host and of its fallback. */
  apiHost: process.env.EXPO_PUBLIC_API_HOST || `${host}/api`,
  apiHost1: process.env.EXPO_PUBLIC_API_HOST_1 || `${host}/api2`,
  /** Domain of the server's short links and images, including all subdomains. */
  domain: process.env.EXPO_PUBLIC_DOMAIN || 'panquo.test',
  /**
   * Time zone of the times in responses, in hours ahead of UTC, e.g. "8" for China. By default, they are in the phone's
   * time zone.
   */
  utcOffset: process.env.EXPO_PUBLIC_UTC_OFFSET || '',
  /** Version of the last over-the-air update, for support requests and the user agent. */
  innerVersion: process.env.EXPO_PUBLIC_INNER_VERSION || '',
  /** Key for signing requests on phones without the native encryption module. */
  tokenKey: process.env.EXPO_PUBLIC_TOKEN_KEY || SAMPLE_TOKEN_KEY,
  /** Key and initialization vector for encrypting login data, 16 characters each. The server must have the same. */
  loginKey: process.env.EXPO_PUBLIC_LOGIN_KEY || SAMPLE_LOGIN_KEY,
  loginIv: process.env.EXPO_PUBLIC_LOGIN_IV || SAMPLE_LOGIN_IV,
  /** Base URL of the image server. */
  imageUrl: imageBaseUrl,
  imageHost,
  /** Hosts for images that are requested with a signature: in the request headers, or in the URL. */
  headerSignedImageHost: process.env.EXPO_PUBLIC_HEADER_SIGNED_IMAGE_HOST || imageHost,
  urlSignedImageHost: process.env.EXPO_PUBLIC_URL_SIGNED_IMAGE_HOST || imageHost,
  /** Keys for signing image requests, 40 hexadecimal characters each. */
  headerSigningKey: process.env.EXPO_PUBLIC_HEADER_SIGNING_KEY || '0'.repeat(40),
  urlSigningKey: process.env.EXPO_PUBLIC_URL_SIGNING_KEY || '0'.repeat(40),
  /** The app's Android package name, which is also its id in the app store. */
  packageId: process.env.EXPO_PUBLIC_PACKAGE_ID || 'com.panquo.app',
  /** Shown to users who need help, e.g. the support team's WeChat id. */
  supportContact: process.env.EXPO_PUBLIC_SUPPORT_CONTACT || '微信：panquo-help',
  /** Page where other people can download the app, and a QR code that leads there. */
  downloadUrl: process.env.EXPO_PUBLIC_DOWNLOAD_URL || `${host}/`,
  downloadQrCode: process.env.EXPO_PUBLIC_DOWNLOAD_QR_CODE || `${imageBaseUrl}/qr.1?400X400`,
  /** The app's ICP filing number, which Chinese law requires it to show, and the authority's website. */
  icpNumber: process.env.EXPO_PUBLIC_ICP_NUMBER || '闽ICP备00000000号',
  icpUrl: process.env.EXPO_PUBLIC_ICP_URL || 'https://beian.miit.gov.cn/',
  /** Default image for shared links. */
  shareLogo: process.env.EXPO_PUBLIC_SHARE_LOGO || `${imageBaseUrl}/tile.cupcake.1?160X160`,
  /** Shown for articles without an image. */
  articleImage: process.env.EXPO_PUBLIC_ARTICLE_IMAGE || `${imageBaseUrl}/tile.bread.1?120X120`,
  /**
   * Image below the first part of a course's written material. The default invites users to post what they have baked.
   */
  coursewareImage:
    process.env.EXPO_PUBLIC_COURSEWARE_IMAGE ||
    encodeURI(`${imageBaseUrl}/banner.做好了，拍张照.交作业，老师逐份点评.chiffon-vanilla.camera?604X283`),
  /** User id of the community's leader. The page `show/faction` lists this user's recipes. */
  factionClientId: process.env.EXPO_PUBLIC_FACTION_CLIENT_ID || '12',
  /** Id of the app's own WeChat mini program, in which users can also open their courses. */
  miniProgramId: process.env.EXPO_PUBLIC_MINI_PROGRAM_ID || 'gh_panquo',
  /** The app's id at the GDT ad network. */
  gdtAppId: process.env.EXPO_PUBLIC_GDT_APP_ID || 'panquo',
  /** Host of QQ's video pages and player, and host of its old Flash player. */
  qqVideoHost: process.env.EXPO_PUBLIC_QQ_VIDEO_HOST || 'v.qq.com',
  qqFlashHost: process.env.EXPO_PUBLIC_QQ_FLASH_HOST || 'static.video.qq.com',
}

/** The settings, typed as strings: with Expo's types for `process.env`, most of the values above are `any`. */
export const settings: { readonly [Name in keyof typeof values]: string } = values
