import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'

/** The target of a short link such as `/link/12`. */
interface ShortLinkTarget {
  link: string
  /** The title to use when the page is shared. */
  title: string
}

/** The target of the short link whose id is in the page's URL. A response without a target counts as a failed load. */
export const linkModel = createRecordModel(
  (screen) =>
    new LoadedRecord(screen, '/link/get', { linkId: screen.getSegment(1) }, (found: ShortLinkTarget) =>
      found.link ? found : undefined,
    ),
)
export type linkModel = InstanceType<typeof linkModel>
