import type { ListCellProps } from '@/components/ui/ListView'
import type { Immutable } from '@/core/util/immutable'
import { LedgerRow } from '../LedgerRow'
import type { MulboEntry } from './mulboLedgerModel'

const GAIN = 1

export const MulboEntryCell = ({ data: entry, index }: ListCellProps<Immutable<MulboEntry>>) => (
  <LedgerRow
    isAccented
    index={index}
    description={entry.get('description')}
    date={entry.get('createTime').slice(0, 10).replaceAll('-', '/')}
    amount={`${Number(entry.get('type')) === GAIN ? '+' : '-'}${entry.get('point')}`}
  />
)
