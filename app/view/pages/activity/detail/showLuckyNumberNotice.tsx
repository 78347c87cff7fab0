import { rootNavigator } from '@/core/navigation/rootNavigator'
import { promptQueue } from '@/core/overlay/promptQueue'
import { WxShareTip } from '@/core/panel/WxShareTip'
import { message } from '@/core/util/message'
import type { EntryListState } from '../activityTypes'

/**
 * Called when the user's own entries were loaded or have changed. If the latest entry is new and its lucky number (for
 * a raffle) is still hidden, asks the user to share the activity. Once they have done so, shows the number.
 */
export function showLuckyNumberNotice(former: EntryListState, own: EntryListState, screen?: string) {
  const [before, now] = [former, own].map((state) => state.get('data').first())
  if (!now) return
  const isSame = before?.get('key') === now.get('key')
  const isShown = now.get('isShowTip') === 1
  if (!isSame && !isShown) promptQueue.add(screen, () => <WxShareTip text={'分享到朋友圈\n可查看幸运号码！'} />)
  const isNew = isSame && isShown && before?.get('isShowTip') !== 1
  if (isNew && rootNavigator.isFocused(screen)) message(now.get('tip'))
}
