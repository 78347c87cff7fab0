import type { ListCellProps } from '@/components/ui/ListView'
import { format, parseServerTime } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import type { CoinLedgerEntry } from '@/view/shared/rechargeModel'
import { LedgerRow } from '../LedgerRow'

const RECEIVED_TYPE = 1

export function CoinHistoryCell({ data: entry, index }: ListCellProps<Immutable<CoinLedgerEntry & { key: number }>>) {
  const isReceived = entry.get('type') === RECEIVED_TYPE
  return (
    <LedgerRow
      index={index}
      description={entry.get('description')}
      date={format(parseServerTime(entry.get('createTime')), 'yyyy/MM/dd')}
      amount={`${isReceived ? '+' : '-'}${entry.get('coin').toFixed(2)}`}
      isAmountHighlighted={isReceived}
    />
  )
}
