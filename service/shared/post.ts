import type { Call } from '../call'
import { scene } from '../pictures/addresses'
import { randomFrom } from '../pictures/random'
import type { Scene } from '../pictures/scenes'
import { hoursAgo } from './time'

interface Post {
  contentId: number
  clientId: number
  title: string
  summary?: string
  picture?: Scene
  hours: number
}

/** What every piece of content has. Most are liked a little, few are famous. */
export function post({ contentId, clientId, title, summary = '', picture = ['cookie'], hours }: Post) {
  const random = randomFrom(contentId)
  const fame = random() ** 3
  const count = (most: number) => Math.floor((0.004 + fame) * most * (0.5 + random()))
  return {
    contentId,
    clientId,
    title,
    summary,
    picture,
    image: scene(picture, contentId, 750, 750),
    coverImage: scene(picture, contentId),
    createTime: hoursAgo(hours),
    visitNum: 80 + count(90_000),
    likeNum: count(3000),
    rewardNum: count(200),
    collectNum: count(16_000),
  }
}

/** What a member writes now, which nobody has seen yet. Its id comes from `state.nextId`. */
export const newPost = (
  { state, member }: Pick<Call, 'state' | 'member'>,
  { title = '', summary = '', images = [''] },
) => ({
  contentId: state.nextId++,
  clientId: member.clientId,
  title,
  summary,
  image: images[0] ?? '',
  coverImage: images[0] ?? '',
  createTime: hoursAgo(0),
  visitNum: 0,
  likeNum: 0,
  rewardNum: 0,
  collectNum: 0,
})
