import type { OverlayProps } from '@/core/overlay/Dialog'
import { Text } from '@/core/style/Text'
import { format, readTime } from '@/core/util/dates'
import { Accent } from '../Accent'
import { signPicture } from '../signPicture'
import { cardText, SignCard } from './SignCard'

const USUAL_PRICE = 50

interface PatchSignDialogProps extends OverlayProps {
  patchSign(): void
  /** In Mulbo. */
  patchSignPoint?: number
  /** The first of the missed days: "yyyy-MM-dd hh:mm:ss". */
  missedDay?: string
}

/** Asks whether to pay for a missed day. */
export function PatchSignDialog({ patchSign, patchSignPoint, missedDay, _viewNode }: PatchSignDialogProps) {
  const day = missedDay ? format(readTime(missedDay), 'MM月dd日') : ''
  return (
    <SignCard
      _viewNode={_viewNode}
      picture={signPicture('patch', 211, 170)}
      buttons={[{ title: `${patchSignPoint || USUAL_PRICE}Mulbo补签`, onPress: patchSign }, { title: '取消' }]}
    >
      <Text style={cardText}>
        #<Accent>{day}</Accent>#漏签{'\n'}
        最多补签<Accent>3</Accent>次，超过3次则重置签到
      </Text>
    </SignCard>
  )
}
