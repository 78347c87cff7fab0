import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { toImmutable } from '@/core/util/immutable'

/** Where a short link of the service leads. */
interface LinkRecord {
  link: string
  /** What the page is called when it is shared. */
  title: string
}

export const linkModel = Models.createClass({
  data: toImmutable<LinkRecord>({ link: '', title: '' }),
  /** The link is unknown, or the service didn't answer. */
  hasFailed: false,

  async fetch() {
    const link = await ask<LinkRecord | null>('/link/get', { linkId: this.getSegment(1) })
    this.hasFailed = !link?.link
    if (link?.link) this.data = toImmutable(link)
    this.change()
  },

  get() {
    return this.data
  },
})
export type linkModel = InstanceType<typeof linkModel>
