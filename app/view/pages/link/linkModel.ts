import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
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
    const { code, msg, data } = await http.get<LinkRecord | null>('/link/get', { linkId: this.getSegment(1) })
    if (code !== 0) message(msg)
    this.hasFailed = !data?.link
    if (data?.link) this.data = toImmutable(data)
    this.change()
  },

  get() {
    return this.data
  },
})
export type linkModel = InstanceType<typeof linkModel>
