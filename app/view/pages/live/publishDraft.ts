import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import type { NavigationRoute } from '@/core/navigation/rootNavigator'
import { page } from '@/core/page/page'
import type { Address } from '@/core/router/address'
import { sendOnce } from '@/core/sending/sendOnce'
import { appEventBus, appEvents } from '@/core/session/appEvents'

interface Publishing<Draft, Body> {
  /** Of the draft. */
  name: string
  path: '/course/addCourse' | '/course/addSeries'
  get(): Draft
  forget(): void
  /** What the service gets. Nothing when something is missing, and the teacher has read what. */
  toBody(draft: Draft): Body | undefined
  /** Looks for it in the classroom: see `find` of `sendOnce`. */
  find(body: Body): Promise<number | null | undefined>
}

/** The names of the drafts that are on their way. */
const underway = new Set<string>()

/**
 * Publishes what a teacher has written about a lesson or a series, once. What the teacher changes in its form while it is
 * on its way belongs to it, too. Gives its id, or nothing after a failure, of which the teacher has read.
 */
export async function publishDraft<Draft, Body extends object>(publishing: Publishing<Draft, Body>) {
  const { name } = publishing
  if (underway.has(name)) return
  underway.add(name)
  try {
    return await publish(publishing)
  } finally {
    underway.delete(name)
  }
}

async function publish<Draft, Body extends object>({ name, path, toBody, ...draft }: Publishing<Draft, Body>) {
  const revise = (body: Body, educationCourseId: number) => tell('/course/mod', { ...body, educationCourseId })
  /** Gives whether the service has everything. */
  const saveRest = async (id: number, published: Draft): Promise<boolean> => {
    const latest = draft.get()
    if (latest === published) return true
    const body = toBody(latest)
    return body !== undefined && (await revise(body, id)) && saveRest(id, latest)
  }

  const written = draft.get()
  const body = toBody(written)
  if (!body) return
  const sent = await sendOnce<number, Body>(name, {
    words: body,
    send: () => http.post(path, body),
    find: (_isNew, published) => draft.find(published),
    revise: (id) => revise(body, id),
  })
  if (!sent) return
  if (await saveRest(sent.data, written)) draft.forget()
  appEventBus.trigger(appEvents.PUBLISH_LIVE_LESSON)
  return sent.data
}

/** Puts the page of what is published in the place of its form. Who is elsewhere by then finds no form below. */
export async function leaveForm<A extends string>(isForm: (route: NavigationRoute) => boolean, address: Address<A>) {
  const front = page.getCurrentRoutes().at(-1)
  page.closeAll((route) => isForm(route) && route.key !== front?.key)
  if (front && isForm(front)) await page.replaceCurrent(address)
}
