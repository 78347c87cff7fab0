import { getVersionAndModel } from '@/core/device/getVersionAndModel'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { lasting } from '@/core/list/lasting'
import { PageHelper } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { checkDraft, type IsNew, sendOnce } from '@/core/sending/sendOnce'
import { settings } from '@/core/settings'
import { frame } from '@/platform/frame'

/** Names a text while it is being written and sent. */
export const FEEDBACK_DRAFT = 'feedback'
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

/** Finds a new message of the user's in these words. */
async function findMessage(isNew: IsNew, words: string) {
  const newest = await ask.onTap<FeedbackRow[]>(LIST, { pageIndex: 0, pageSize: NEWEST })
  return newest && (newest.find((row) => row.description === words && isNew(row.createTime)) ?? null)
}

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

  /** Takes the text out of the input that has arrived, though the app ended before the answer. */
  checkDraft() {
    return checkDraft(FEEDBACK_DRAFT, findMessage)
  },

  /** Sends a text or the address of a picture. Gives whether it stands; otherwise the user has read why. */
  async addComplaint(description: string) {
    const browser = previousScreen()
    const { model, version } = await getVersionAndModel()
    const size = `${[frame.width, frame.height, frame.pixelRatio].join('X')};`
    const isText = !isImage(description)
    // A picture goes on its own, whatever becomes of a text.
    const sent = await sendOnce<unknown, string>(isText ? FEEDBACK_DRAFT : `feedback ${description}`, {
      words: description,
      title: description,
      isKept: isText,
      send: () => http.post('/feedback/addProposal', { description, model: model + size, version, browser }),
      find: findMessage,
      reload: () => this.fetch(),
    })
    return Boolean(sent)
  },
})
export type feedbackModel = InstanceType<typeof feedbackModel>
