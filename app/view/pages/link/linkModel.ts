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

  async fetch() {
    const answer = await http.get<LinkRecord>('/link/get', { linkId: this.getSegment(1) })
    if (answer.code === 0) {
      this.data = toImmutable(answer.data)
      this.change()
    } else message(answer.msg)
    return answer
  },

  get() {
    return this.data
  },
})
export type linkModel = InstanceType<typeof linkModel>
