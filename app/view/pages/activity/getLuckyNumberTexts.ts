import type { List } from 'immutable'
import type { ImmutableActivityEntry } from '@/view/shared/activity'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { isLuckyNumberKind } from './entryLists'

const SHARE_FIRST_TEXT = '分享后才能查看幸运号码哦'
/** A comma and a zero-width space, which allows a line break after the comma. */
const NUMBER_SEPARATOR = ',\u200b'

interface LuckyNumberTexts {
  headerText: string
  /** Text of the button at the bottom of the page. Undefined if the user hasn't joined yet. */
  buttonText?: string
}

/**
 * Returns the texts about the user's lucky numbers (raffle tickets), or undefined if the activity isn't a raffle. Some
 * raffles reveal the numbers only after the user has shared the activity.
 */
export function getLuckyNumberTexts(
  kind: number,
  hasShared: boolean,
  own: List<ImmutableActivityEntry>,
): LuckyNumberTexts | undefined {
  const first = own.first()
  const isRevealedPerEntry = kind === Kind.ENTRY_LUCKY_NUMBER
  const isHidden =
    (kind === Kind.SHARED_LUCKY_NUMBER && !hasShared) || (isRevealedPerEntry && first?.get('isShowTip') === 0)
  if (!isLuckyNumberKind(kind)) return undefined
  if (isHidden) return { headerText: SHARE_FIRST_TEXT, buttonText: first && SHARE_FIRST_TEXT }
  if (!first) return { headerText: '参与活动即可获得幸运数字' }
  const numbers = own.map((entry) => entry.get('luckyNum') ?? 0)
  // For `ENTRY_LUCKY_NUMBER`, the header shows only the number of the user's latest entry.
  const line = `已参与，你的幸运号码是：${isRevealedPerEntry ? numbers.first() : numbers.join(NUMBER_SEPARATOR)}`
  return { headerText: line, buttonText: `已参与，你的幸运号码为：${numbers.join(NUMBER_SEPARATOR)}` }
}
