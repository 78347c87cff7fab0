import { message } from '@/core/util/message'

export const MAX_SERVINGS = 999

export function validateServings(typed: string) {
  const isAccepted = !typed || (/^\d+$/.test(typed) && Number(typed) >= 1 && Number(typed) <= MAX_SERVINGS)
  if (!isAccepted) message('只能输入数字0～999哦')
  return isAccepted
}
