import type { OverlayProps } from '@/core/overlay/Dialog'
import { Text } from '@/core/style/Text'
import { AccentText } from '../AccentText'
import { getCheckInPictureUrl } from '../getCheckInPictureUrl'
import { CheckInDialogLayout, dialogTextStyle } from './CheckInDialogLayout'

interface PatchSignDialogProps extends OverlayProps {
  patchSign(): void
  /** Price in Mulbo (the app's points). */
  patchSignPoint: number
  /** The first missed day, e.g. "03月05日". */
  missedDay: string
}

/** Asks whether the user wants to pay to make up for a missed check-in. */
export function PatchSignDialog({ patchSign, patchSignPoint, missedDay, _viewNode }: PatchSignDialogProps) {
  return (
    <CheckInDialogLayout
      _viewNode={_viewNode}
      picture={getCheckInPictureUrl('patch', 211, 170)}
      buttons={[{ title: `${patchSignPoint}Mulbo补签`, onPress: patchSign }, { title: '取消' }]}
    >
      <Text style={dialogTextStyle}>
        #<AccentText>{missedDay}</AccentText>#漏签{'\n'}
        最多补签<AccentText>3</AccentText>次，超过3次则重置签到
      </Text>
    </CheckInDialogLayout>
  )
}
