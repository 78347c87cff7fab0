import { getVersionAndModel } from '@/core/device/getVersionAndModel'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { lasting } from '@/core/list/lasting'
import { PageHelper } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { sendOnce } from '@/core/sending/sendOnce'
import { settings } from '@/core/settings'
import { frame } from '@/platform/frame'

const LIST = '/v2/feedback/getSelf'
/** A message whose answer was lost is among so many. */
const NEWEST = 10

interface FeedbackRow {
  feedbackId: number
  /** 3: a message of the service alone, in `description`. */
  type: number
  /** "yyyy-MM-dd hh:mm:ss" */
  createTime: string
  clientImage: string
  /** What the user wrote, or the address of a picture. */
  description?: string
  /** The service's answer, once there is one. */
  comment?: string
}

export interface FeedbackEntry extends FeedbackRow {
  key: number
}

const withoutScheme = (address: string) => address.replace(/^https?:/, '')
/** Whether a message is one of the service's own pictures. */
export const isImage = (text: string) => withoutScheme(text).startsWith(`${withoutScheme(settings.imageUrl)}/`)

/** The screen that the user has a word to say about: the one below the feedback. */
function previousScreen() {
  const route = page.getCurrentRoutes().at(-2)
  return route?.params?.url ?? route?.name ?? ''
}

/** Who comes back while a message is still being sent sees it arrive. */
const openChat = lasting(
  (owner) =>
    new PageHelper<FeedbackEntry>(owner, LIST, (rows: FeedbackRow[]) => ({
      data: rows.map((row) => ({ ...row, key: row.feedbackId })),
    })),
)

/** What the user and the service's support write to each other, the newest first. */
export const feedbackModel = Models.createClass({
  list: slot<PageHelper<FeedbackEntry>>(),

  initialize() {
    this.list = openChat(this)
  },

  getCurrentData() {
    return this.list.get()
  },
  fetch() {
    return this.list.fetch()
  },

  /** Sends a text or the address of a picture. Gives whether it stands; otherwise the user has read why. */
  async addComplaint(description: string) {
    const browser = previousScreen()
    const { model, version } = await getVersionAndModel()
    const size = [frame.width, frame.height, frame.pixelRatio].join('X')
    const sent = await sendOnce<unknown, string>('feedback', {
      words: description,
      title: isImage(description) ? '图片' : description,
      isKept: true,
      send: () => http.post('/feedback/addProposal', { description, model: model + size, version, browser }),
      async find(isNew, words) {
        const newest = await ask.onTap<FeedbackRow[]>(LIST, { pageIndex: 0, pageSize: NEWEST })
        const isThis = (row: FeedbackRow) => row.description === words && isNew(row.createTime)
        return newest && (newest.find(isThis) ?? null)
      },
      reload: () => this.fetch(),
    })
    return Boolean(sent)
  },
})
export type feedbackModel = InstanceType<typeof feedbackModel>
