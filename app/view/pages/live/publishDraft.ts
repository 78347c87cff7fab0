import { http } from '@/core/http/http'
import { sendToServer } from '@/core/http/requests'
import type { NavigationRoute } from '@/core/navigation/rootNavigator'
import { page } from '@/core/page/page'
import type { Address } from '@/core/router/address'
import { sendOnce } from '@/core/sending/sendOnce'
import { appEventBus, appEvents } from '@/core/session/appEvents'

/** The URLs of the cover pictures: `images` for a lesson, `image` for a series, which has only one. */
interface CoverFields {
  images?: readonly string[]
  image?: string
}
const getCoverUrls = ({ image = '', images = [image] }: CoverFields) => images

interface PublishOptions<Draft, Body> {
  /** Name under which the draft is stored on the phone. */
  name: string
  path: '/course/addCourse' | '/course/addSeries'
  get(): Draft
  discard(): void
  /** Returns the request body. If a field is missing or invalid, shows a message and returns undefined. */
  toBody(draft: Draft): Body | undefined
  /**
   * Called if the request got no response. Resolves to the id of the lesson or series if the server has saved it
   * anyway, to null if it hasn't, and to undefined if the server can't be reached.
   */
  findPublishedId(body: Body): Promise<number | null | undefined>
}

/** Names of the drafts that are being published, so that a second call can't publish the same draft again. */
const pendingDraftNames = new Set<string>()

/**
 * Publishes a new lesson or series from its draft and resolves to its id. On failure, shows an error and resolves to
 * undefined. Changes that the teacher makes while the request is pending are saved afterwards. Does nothing if the
 * draft is already being published.
 */
export async function publishDraft<Draft, Body extends CoverFields>(options: PublishOptions<Draft, Body>) {
  const { name } = options
  if (pendingDraftNames.has(name)) return
  pendingDraftNames.add(name)
  try {
    return await publish(options)
  } finally {
    pendingDraftNames.delete(name)
  }
}

async function publish<Draft, Body extends CoverFields>({ name, path, toBody, ...draft }: PublishOptions<Draft, Body>) {
  const revise = (body: Body, educationCourseId: number) => sendToServer('/course/mod', { ...body, educationCourseId })
  /** Saves changes that were made after `published` was sent. Resolves to true if the server has all of them. */
  const saveLaterChanges = async (id: number, published: Draft): Promise<boolean> => {
    const latest = draft.get()
    if (latest === published) return true
    const body = toBody(latest)
    return body !== undefined && (await revise(body, id)) && saveLaterChanges(id, latest)
  }

  const firstDraft = draft.get()
  const body = toBody(firstDraft)
  if (!body) return
  const sent = await sendOnce<number, Body>(name, {
    content: body,
    isKept: true,
    send: () => http.post(path, body),
    find: (_isNew, published) => draft.findPublishedId(published),
    revise: (id) => revise(body, id),
    // Don't overwrite the published lesson if the teacher has since discarded the draft and written a different lesson.
    // Two versions of the same lesson share a cover picture. Different lessons don't, because each upload has its own
    // URL.
    isOlderVersion: (published) => getCoverUrls(published).some((url) => getCoverUrls(body).includes(url)),
  })
  if (!sent) return
  if (await saveLaterChanges(sent.data, firstDraft)) draft.discard()
  appEventBus.trigger(appEvents.PUBLISH_LIVE_LESSON)
  return sent.data
}

/**
 * Closes all screens of a form after it was published. If one of them is focused, it's replaced with the page at
 * `address`.
 */
export async function replaceFormScreens<A extends string>(
  isForm: (route: NavigationRoute) => boolean,
  address: Address<A>,
) {
  const front = page.getCurrentRoutes().at(-1)
  page.closeAll((route) => isForm(route) && route.key !== front?.key)
  if (front && isForm(front)) await page.replaceCurrent(address)
}
