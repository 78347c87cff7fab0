import { cutText } from '@/core/util/cutText'
import type { SharePayload } from '@/platform/sharePayload'
import { weiboModule } from '@/platform/weibo'

const MAX_INTRODUCTION_LENGTH = 90
const MAX_POST_LENGTH = 140

/**
 * Shares content as a post with an image. The post contains the title, as much of the description as fits, and the
 * link.
 */
export const weibo = {
  share(payload: SharePayload) {
    const { title, link } = payload
    const formatPost = (text: string) => `【${title}】${text} ${link}`
    let { desc } = payload
    if (title.length + desc.length > MAX_INTRODUCTION_LENGTH) {
      desc = `${cutText(desc, MAX_INTRODUCTION_LENGTH - title.length)}...`
    }
    const excess = formatPost(desc).length - MAX_POST_LENGTH
    if (excess > 0) desc = cutText(desc, desc.length - excess)
    return weiboModule.share({ ...payload, type: 'image', desc: formatPost(desc) })
  },
}
