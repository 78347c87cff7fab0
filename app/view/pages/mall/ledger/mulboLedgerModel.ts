import { listModel } from '@/core/list/listModel'
import { PageHelper } from '@/core/list/PageHelper'

interface SentEntry {
  pointClientId: number
  /** 1 a gain, as a number or as text; anything else is a spending. */
  type: number | string
  point: number
  description: string
  /** Begins "yyyy-MM-dd". */
  createTime: string
}
export type MulboEntry = SentEntry & { key: number }

/** What the user's Mulbo came from and went into. */
export const mulboLedgerModel = listModel(
  (screen) =>
    new PageHelper(
      screen,
      '/v2/client/getActivity',
      ({ cookClient }: { cookClient: { pointDetail: SentEntry[] | null } }) => ({
        data: (cookClient.pointDetail ?? []).map((entry) => ({ ...entry, key: entry.pointClientId })),
      }),
    ),
)
