import type { ListCellProps } from '@/components/ui/ListView'
import type { Immutable } from '@/core/util/immutable'
import { LedgerRow } from '../LedgerRow'
import type { MulboEntry } from './mulboLedgerModel'

const EARNED_TYPE = 1

export const MulboEntryCell = ({ data: entry, index }: ListCellProps<Immutable<MulboEntry>>) => (
  <LedgerRow
    isAmountHighlighted
    index={index}
    description={entry.get('description')}
    date={entry.get('createTime').slice(0, 10).replaceAll('-', '/')}
    amount={`${entry.get('type') === EARNED_TYPE ? '+' : '-'}${entry.get('point')}`}
  />
)
