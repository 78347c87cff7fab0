import type { ApiCall } from '../apiCall'
import { getSceneUrl } from '../pictures/pictureUrls'
import { createRandom } from '../pictures/random'
import type { Scene } from '../pictures/scenes'
import { formatHoursAgo } from './time'

interface SampleContent {
  contentId: number
  clientId: number
  title: string
  summary?: string
  picture?: Scene
  /** Determines the picture's colors and layout. Consecutive numbers give very different pictures. */
  pictureSeed?: number
  hoursAgo: number
}

/**
 * Creates the fields that all sample content has. The numbers of likes, visits etc. are random but always the same for
 * an id; most are low and a few very high.
 */
export function createSampleFields({
  contentId,
  clientId,
  title,
  summary = '',
  picture = ['cookie'],
  pictureSeed = contentId,
  hoursAgo,
}: SampleContent) {
  const random = createRandom(contentId)
  const popularity = random() ** 3
  const count = (most: number) => Math.floor((0.004 + popularity) * most * (0.5 + random()))
  return {
    contentId,
    clientId,
    title,
    summary,
    picture,
    image: getSceneUrl(picture, pictureSeed, 750, 750),
    coverImage: getSceneUrl(picture, pictureSeed),
    // Even the newest content is an hour old, because it already has likes and comments.
    createTime: formatHoursAgo(hoursAgo + 1),
    visitNum: 80 + count(90_000),
    likeNum: count(3000),
    rewardNum: count(200),
    collectNum: count(16_000),
  }
}

/** Creates the fields that all types of content have. The current member is the author. */
export const createContentFields = (
  { state, member }: Pick<ApiCall, 'state' | 'member'>,
  { title = '', summary = '', images = [''] },
) => ({
  contentId: state.nextId++,
  clientId: member.clientId,
  title,
  summary,
  image: images[0] ?? '',
  coverImage: images[0] ?? '',
  createTime: formatHoursAgo(0),
  visitNum: 0,
  likeNum: 0,
  rewardNum: 0,
  collectNum: 0,
})
