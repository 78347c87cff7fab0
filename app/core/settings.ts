import { SAMPLE_TOKEN_KEY } from '@/platform/encryptToken'
import { SAMPLE_LOGIN_IV, SAMPLE_LOGIN_KEY } from '@/platform/loginKeys'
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
  tokenKey: process.env.EXPO_PUBLIC_TOKEN_KEY,
  loginKey: process.env.EXPO_PUBLIC_LOGIN_KEY,
  loginIv: process.env.EXPO_PUBLIC_LOGIN_IV,
  imageUrl: process.env.EXPO_PUBLIC_IMAGE_URL,
  headerSignedImageHost: process.env.EXPO_PUBLIC_HEADER_SIGNED_IMAGE_HOST,
  urlSignedImageHost: process.env.EXPO_PUBLIC_URL_SIGNED_IMAGE_HOST,
  headerSigningKey: process.env.EXPO_PUBLIC_HEADER_SIGNING_KEY,
  urlSigningKey: process.env.EXPO_PUBLIC_URL_SIGNING_KEY,
  packageId: process.env.EXPO_PUBLIC_PACKAGE_ID,
  shareLogo: process.env.EXPO_PUBLIC_SHARE_LOGO,
  articleImage: process.env.EXPO_PUBLIC_ARTICLE_IMAGE,
  coursewareImage: process.env.EXPO_PUBLIC_COURSEWARE_IMAGE,
  miniProgramId: process.env.EXPO_PUBLIC_MINI_PROGRAM_ID,
  gdtAppId: process.env.EXPO_PUBLIC_GDT_APP_ID,
  qqVideoHost: process.env.EXPO_PUBLIC_QQ_VIDEO_HOST,
  qqFlashHost: process.env.EXPO_PUBLIC_QQ_FLASH_HOST,
  factionClientId: process.env.EXPO_PUBLIC_FACTION_CLIENT_ID,
  downloadUrl: process.env.EXPO_PUBLIC_DOWNLOAD_URL,
  downloadQrCode: process.env.EXPO_PUBLIC_DOWNLOAD_QR_CODE,
  supportContact: process.env.EXPO_PUBLIC_SUPPORT_CONTACT,
  icpNumber: process.env.EXPO_PUBLIC_ICP_NUMBER,
  icpUrl: process.env.EXPO_PUBLIC_ICP_URL,
}

const host = text(env.host, origin)
const imageUrl = text(env.imageUrl, `${host}/cdn`)
const imageHost = imageUrl.split('/')[2]

export const settings = {
  /** Base URL of the web site, without a final "/". */
  host,
  /** Base URLs of the two API hosts. */
  apiHost: text(env.apiHost, `${host}/api`),
  apiHost1: text(env.apiHost1, `${host}/api2`),
  /** The domain that short links and pictures of the service lie on. */
  domain: text(env.domain, 'panquo.test'),
  innerVersion: text(env.innerVersion, ''),
  /** What request tokens are made with where the phone's own module is missing. */
  tokenKey: text(env.tokenKey, SAMPLE_TOKEN_KEY),
  /** What the login is encrypted with: 16 characters each, the same as the service's. */
  loginKey: text(env.loginKey, SAMPLE_LOGIN_KEY),
  loginIv: text(env.loginIv, SAMPLE_LOGIN_IV),
  /** Where the service keeps its pictures; their host, and the two that serve them to signed requests. */
  imageUrl,
  imageHost,
  headerSignedImageHost: text(env.headerSignedImageHost, imageHost),
  urlSignedImageHost: text(env.urlSignedImageHost, imageHost),
  /** 40 hexadecimal characters each. */
  headerSigningKey: text(env.headerSigningKey, '0'.repeat(40)),
  urlSigningKey: text(env.urlSigningKey, '0'.repeat(40)),
  /** The app's id in the store. */
  packageId: text(env.packageId, 'com.panquo.app'),
  /** Whom users ask for help. */
  supportContact: text(env.supportContact, '微信：panquo-help'),
  /** Where friends of a user get the app. */
  downloadUrl: text(env.downloadUrl, `${host}/`),
  downloadQrCode: text(env.downloadQrCode, `${imageUrl}/qr.1?400X400`),
  /** The app's filing number, and the web site of the authority that keeps it. */
  icpNumber: text(env.icpNumber, '闽ICP备00000000号'),
  icpUrl: text(env.icpUrl, 'https://beian.miit.gov.cn/'),
  /** The picture of shares that have none of their own. */
  shareLogo: text(env.shareLogo, `${host}/cdn/tile.cupcake.1?160X160`),
  /** The picture of articles that have none. */
  articleImage: text(env.articleImage, `${host}/cdn/tile.bread.1?120X120`),
  /** What stands below a course's first courseware. */
  coursewareImage: text(
    env.coursewareImage,
    encodeURI(`${host}/cdn/banner.做好了，拍张照.交作业，老师逐份点评.chiffon-vanilla.camera?604X283`),
  ),
  /** Whose recipes the page of the community's leader shows. */
  factionClientId: text(env.factionClientId, '12'),
  /** The app's own WeChat mini program. */
  miniProgramId: text(env.miniProgramId, 'gh_panquo'),
  /** The app's id at the GDT ad network. */
  gdtAppId: text(env.gdtAppId, 'panquo'),
  /** QQ's video pages with the player, and the host of its old Flash player. */
  qqVideoHost: text(env.qqVideoHost, 'v.qq.com'),
  qqFlashHost: text(env.qqFlashHost, 'static.video.qq.com'),
} as const
