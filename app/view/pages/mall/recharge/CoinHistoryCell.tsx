import type { ListCellProps } from '@/components/ui/ListView'
import { format, readTime } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import type { CoinLedgerEntry } from '@/view/shared/rechargeModel'
import { LedgerRow } from '../LedgerRow'

const CREDIT = 1

export function CoinHistoryCell({ data: entry, index }: ListCellProps<Immutable<CoinLedgerEntry & { key: number }>>) {
  const isCredit = Number(entry.get('type')) === CREDIT
  return (
    <LedgerRow
      index={index}
      description={entry.get('description')}
      date={format(readTime(entry.get('createTime')), 'yyyy/MM/dd')}
      amount={`${isCredit ? '+' : '-'}${Number(entry.get('coin')).toFixed(2)}`}
      isAccented={isCredit}
    />
  )
}
