import type { List } from 'immutable'
import type { ActivityRow } from '@/view/shared/activity'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { isLucky } from './entryLists'

const HIDDEN = '分享后才能查看幸运号码哦'
/** A line may end behind the comma, and not within a number. */
const SEPARATOR = ',\u200b'

interface Lucky {
  /** What the page's header says. */
  line: string
  /** What the button at its foot says; nothing while the viewer has still to join. */
  button?: string
}

/** What a viewer may know of the own lucky numbers. Some kinds tell them only after the viewer has shared. */
export function luckyNumber(kind: number, hasShared: boolean, own: List<ActivityRow>): Lucky | undefined {
  const first = own.first()
  const isOfEntry = kind === Kind.ENTRY_LUCKY_NUMBER
  const isHidden =
    (kind === Kind.SHARED_LUCKY_NUMBER && !hasShared) || (isOfEntry && Number(first?.get('isShowTip')) === 0)
  if (!isLucky(kind)) return undefined
  if (isHidden) return { line: HIDDEN, button: first && HIDDEN }
  if (!first) return { line: '参与活动即可获得幸运数字' }
  const numbers = own.map((entry) => entry.get('luckyNum') ?? 0)
  // The header speaks of the latest work where each has its own number.
  const line = `已参与，你的幸运号码是：${isOfEntry ? numbers.first() : numbers.join(SEPARATOR)}`
  return { line, button: `已参与，你的幸运号码为：${numbers.join(SEPARATOR)}` }
}
