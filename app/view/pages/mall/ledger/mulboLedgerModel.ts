import { createListModel } from '@/core/list/createListModel'
import { PageHelper } from '@/core/list/PageHelper'

interface MulboEntryResponse {
  pointClientId: number
  /** 1 if the Mulbo was earned; any other value if it was spent. */
  type: number
  point: number
  description: string
  /** Starts with the date as "yyyy-MM-dd". */
  createTime: string
}
export type MulboEntry = MulboEntryResponse & { key: number }

/** Loads the history of the user's Mulbo (the app's points). */
export const mulboLedgerModel = createListModel(
  (screen) =>
    new PageHelper(
      screen,
      '/v2/client/getActivity',
      ({ cookClient }: { cookClient: { pointDetail: MulboEntryResponse[] | null } }) => ({
        data: (cookClient.pointDetail ?? []).map((entry) => ({ ...entry, key: entry.pointClientId })),
      }),
    ),
)
