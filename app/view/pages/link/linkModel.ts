import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'

/** Where a short link of the service leads. */
interface LinkRecord {
  link: string
  /** What the page is called when it is shared. */
  title: string
}

/** An unknown link leads nowhere. */
export const linkModel = recordModel(
  (screen) =>
    new LoadedRecord(screen, '/link/get', { linkId: screen.getSegment(1) }, (found: LinkRecord) =>
      found.link ? found : undefined,
    ),
)
export type linkModel = InstanceType<typeof linkModel>
