import type { OverlayProps } from '@/core/overlay/Dialog'
import { Text } from '@/core/style/Text'
import { Accent } from '../Accent'
import { signPicture } from '../signPicture'
import { cardText, SignCard } from './SignCard'

interface PatchSignDialogProps extends OverlayProps {
  patchSign(): void
  /** In Mulbo. */
  patchSignPoint: number
  /** The first of the missed days, such as "03月05日". */
  missedDay: string
}

/** Asks whether to pay for a missed day. */
export function PatchSignDialog({ patchSign, patchSignPoint, missedDay, _viewNode }: PatchSignDialogProps) {
  return (
    <SignCard
      _viewNode={_viewNode}
      picture={signPicture('patch', 211, 170)}
      buttons={[{ title: `${patchSignPoint}Mulbo补签`, onPress: patchSign }, { title: '取消' }]}
    >
      <Text style={cardText}>
        #<Accent>{missedDay}</Accent>#漏签{'\n'}
        最多补签<Accent>3</Accent>次，超过3次则重置签到
      </Text>
    </SignCard>
  )
}
