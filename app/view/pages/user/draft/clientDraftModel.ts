import type { ContentRow } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { getPageType } from '@/core/list/getPageType'
import { PageHelper } from '@/core/list/PageHelper'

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
export const clientDraftModel = Models.createClass({
  list: slot<PageHelper<Draft>>(),

  initialize() {
    this.list = new PageHelper('/v2/client/getDraft', (rows: DraftRow[]) => ({ data: rows.map(toDraft) }))
  },

  get() {
    return this.list.get()
  },
  fetch() {
    return this.list.fetch(() => this.change())
  },
  fetchMore() {
    return this.list.fetchNext(() => this.change())
  },
})
export type clientDraftModel = InstanceType<typeof clientDraftModel>
