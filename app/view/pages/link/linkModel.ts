import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { HOST } from '@/core/router/hosts'

/** The target of a short link such as `/link/12`. */
interface ShortLinkTarget {
  /** A URL, or a path on the website such as `/recipe/5`. */
  link: string
  /** The title to use when the page is shared. */
  title: string
}

/**
 * Loads the target of the short link whose id is in the page's URL. Completes paths to URLs, since the web view can't
 * load a path. A response without a target counts as a failed load.
 */
export const linkModel = createRecordModel(
  (screen) =>
    new LoadedRecord(screen, '/link/get', { linkId: screen.getSegment(1) }, ({ link, title }: ShortLinkTarget) =>
      link ? { title, link: link.startsWith('/') ? HOST + link : link } : undefined,
    ),
)
export type linkModel = InstanceType<typeof linkModel>
