import { type ContentRow, getPageRows } from '@/components/content/contentItem'
import { createListModel } from '@/core/list/createListModel'
import { PageHelper } from '@/core/list/PageHelper'
import { getPageType } from '@/core/router/getPageType'

type DraftRow = Pick<ContentRow, 'contentId' | 'type' | 'coverTitle' | 'coverImage' | 'communityName'>

export interface Draft extends DraftRow {
  key: number
  /** URL of the page where the user edits the draft. */
  link: string
}

const toDraft = (row: DraftRow): Draft => ({
  ...row,
  key: row.contentId,
  link: `${getPageType(row.type, row.contentId)}/edit/?isEdit=true`,
})

/** The drafts that the user has saved on the server but not published yet. */
export const clientDraftModel = createListModel(
  (screen) =>
    new PageHelper(screen, '/v2/client/getDraft', (page: DraftRow[] | { data?: DraftRow[] }) => ({
      data: getPageRows(page).map(toDraft),
    })),
)
export type clientDraftModel = InstanceType<typeof clientDraftModel>
