import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { Text } from '@/core/style/Text'
import { SignTaskType, type WheelDrawResult } from '@/view/shared/signinTypes'
import { AccentText } from '../AccentText'
import { getCheckInPictureUrl } from '../getCheckInPictureUrl'
import { CheckInDialogLayout, dialogTextStyle } from './CheckInDialogLayout'

const prizeTexts: Record<number, string> = {
  [SignTaskType.prize5000]: '运气真好，获得了5000Mulbo！',
  [SignTaskType.prize1000]: '运气真好，获得了1000Mulbo！',
  [SignTaskType.prize88]: '运气真好，获得了88Mulbo！',
  [SignTaskType.nothing]: '啥都没抽到，再接再厉',
}
/** Results of the lucky wheel for which the server has a picture. */
const resultTypesWithPicture: number[] = Object.values(SignTaskType)

/** Returns the result of a draw as a message, for users who have left the page while the wheel was turning. */
export const getDrawResultText = ({ type, title, point }: WheelDrawResult) =>
  prizeTexts[type] ?? `恭喜你！抽中 [${title}] 任务\n马上完成领取${point}Mulbo！`

interface RemainingDraws {
  /** Number of free draws on the lucky wheel that are left today. */
  leftUseChance: number
  /** Number of draws that the user can still buy today. */
  leftBuyChance: number
  /** Price of the next draw, in Mulbo (the app's points). */
  chancePoint: number
}

interface DrawResultDialogProps extends OverlayProps, RemainingDraws {
  data: WheelDrawResult
  drawTask(): void
}

/** Shows what the user has got from the lucky wheel: Mulbo (the app's points), a task or nothing. */
export function DrawResultDialog({ data, drawTask, _viewNode, ...remainingDraws }: DrawResultDialogProps) {
  const { type, title, point, link } = data
  const canDraw = remainingDraws.leftUseChance > 0 || remainingDraws.leftBuyChance > 0
  const taskButton = { title: '去做任务', onPress: () => page.go(link || '/signinAssign') }
  return (
    <CheckInDialogLayout
      _viewNode={_viewNode}
      picture={resultTypesWithPicture.includes(type) ? getCheckInPictureUrl(`outcome${type}`, 240) : undefined}
      buttons={canDraw ? [{ title: '继续抽奖', onPress: drawTask }, taskButton] : [taskButton, { title: '取消' }]}
    >
      {type in prizeTexts ? (
        <Text style={dialogTextStyle}>{prizeTexts[type]}</Text>
      ) : (
        <Text style={dialogTextStyle}>
          恭喜你！抽中 [<AccentText>{title}</AccentText>] 任务{'\n'}马上完成领取<AccentText>{point}</AccentText>Mulbo！
        </Text>
      )}
      <RemainingDrawsText {...remainingDraws} />
    </CheckInDialogLayout>
  )
}

function RemainingDrawsText({ leftUseChance, leftBuyChance, chancePoint }: RemainingDraws) {
  if (leftUseChance > 0) {
    return (
      <Text style={dialogTextStyle}>
        继续抽奖{'\n'}剩余<AccentText>{leftUseChance}</AccentText>次免费机会
      </Text>
    )
  }
  if (leftBuyChance <= 0) return <Text style={dialogTextStyle}>机会已用完</Text>
  return (
    <Text style={dialogTextStyle}>
      继续抽奖将<AccentText>-{chancePoint}</AccentText>Mulbo/次{'\n'}
      剩余<AccentText>{leftBuyChance}</AccentText>次机会
    </Text>
  )
}
