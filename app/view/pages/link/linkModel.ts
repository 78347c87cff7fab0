import { ask } from '@/core/http/ask'
import { recordModel } from '@/core/http/recordModel'

/** Where a short link of the service leads. */
interface LinkRecord {
  link: string
  /** What the page is called when it is shared. */
  title: string
}

/** An unknown link leads nowhere. */
export const linkModel = recordModel(async (screen) => {
  const found = await ask<LinkRecord | null>('/link/get', { linkId: screen.getSegment(1) })
  return found?.link ? found : undefined
})
export type linkModel = InstanceType<typeof linkModel>
