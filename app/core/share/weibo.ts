import type { SharePayload } from '@/platform/sharePayload'
import { weiboModule } from '@/platform/weibo'

const LONGEST_INTRODUCTION = 90
const LONGEST_POST = 140

/** No half of an emoji stays at the end. */
const cut = (text: string, length: number) => text.slice(0, Math.max(0, length)).replace(/[\uD800-\uDBFF\u200D]+$/, '')

/** Shares as a post with a picture: its text holds the title, as much of the description as fits, and the link. */
export const weibo = {
  share(payload: SharePayload) {
    const { title, link } = payload
    const write = (text: string) => `【${title}】${text} ${link}`
    let { desc } = payload
    if (title.length + desc.length > LONGEST_INTRODUCTION) {
      desc = `${cut(desc, LONGEST_INTRODUCTION - title.length)}...`
    }
    const excess = write(desc).length - LONGEST_POST
    if (excess > 0) desc = cut(desc, desc.length - excess)
    return weiboModule.share({ ...payload, type: 'image', desc: write(desc) })
  },
}
