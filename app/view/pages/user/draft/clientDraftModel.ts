import type { ContentRow } from '@/components/content/contentItem'
import { listModel } from '@/core/list/listModel'
import { PageHelper } from '@/core/list/PageHelper'
import { getPageType } from '@/core/router/getPageType'

type DraftRow = Pick<ContentRow, 'contentId' | 'type' | 'coverTitle' | 'coverImage' | 'communityName'>

export interface Draft extends DraftRow {
  key: number
  /** Its editor. */
  link: string
}

const toDraft = (row: DraftRow): Draft => ({
  ...row,
  key: row.contentId,
  link: `${getPageType(row.type, row.contentId)}/edit/?isEdit=true`,
})

/** What the user has begun and not published yet. */
export const clientDraftModel = listModel(
  (screen) => new PageHelper(screen, '/v2/client/getDraft', (rows: DraftRow[]) => ({ data: rows.map(toDraft) })),
)
export type clientDraftModel = InstanceType<typeof clientDraftModel>
