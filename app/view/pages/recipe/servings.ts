import { message } from '@/core/util/message'

export const MOST_SERVINGS = 999

/** Whether the text may stand in a field for the number of servings. The user reads why it may not. */
export function acceptsServings(typed: string) {
  const isAccepted = !typed || (/^\d+$/.test(typed) && Number(typed) >= 1 && Number(typed) <= MOST_SERVINGS)
  if (!isAccepted) message('只能输入数字0～999哦')
  return isAccepted
}
