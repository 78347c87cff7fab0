import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { Text } from '@/core/style/Text'
import { type DrawnTask, SignTaskType } from '@/view/shared/signinTypes'
import { Accent } from '../Accent'
import { signPicture } from '../signPicture'
import { cardText, SignCard } from './SignCard'

const prizes: Record<number, string> = {
  [SignTaskType.prize5000]: '运气真好，获得了5000Mulbo！',
  [SignTaskType.prize1000]: '运气真好，获得了1000Mulbo！',
  [SignTaskType.prize88]: '运气真好，获得了88Mulbo！',
  [SignTaskType.nothing]: '啥都没抽到，再接再厉',
}
/** The outcomes that have a picture of their own. */
const pictured: number[] = Object.values(SignTaskType)

/** What was drawn, for who has left the wheel meanwhile. */
export const drawnText = ({ type, title, point }: DrawnTask) =>
  prizes[type] ?? `恭喜你！抽中 [${title}] 任务\n马上完成领取${point}Mulbo！`

interface Chances {
  leftUseChance: number
  leftBuyChance: number
  /** What one more draw costs in Mulbo. */
  chancePoint: number
}

interface DrawResultDialogProps extends OverlayProps, Chances {
  data: DrawnTask
  drawTask(): void
}

/** What was drawn, and how it goes on. */
export function DrawResultDialog({ data, drawTask, _viewNode, ...chances }: DrawResultDialogProps) {
  const { type, title, point, link } = data
  const canDraw = chances.leftUseChance > 0 || chances.leftBuyChance > 0
  const doTask = { title: '去做任务', onPress: () => page.go(link || '/signinAssign') }
  return (
    <SignCard
      _viewNode={_viewNode}
      picture={pictured.includes(type) ? signPicture(`outcome${type}`, 240) : undefined}
      buttons={canDraw ? [{ title: '继续抽奖', onPress: drawTask }, doTask] : [doTask, { title: '取消' }]}
    >
      {type in prizes ? (
        <Text style={cardText}>{prizes[type]}</Text>
      ) : (
        <Text style={cardText}>
          恭喜你！抽中 [<Accent>{title}</Accent>] 任务{'\n'}马上完成领取<Accent>{point}</Accent>Mulbo！
        </Text>
      )}
      <ChancesLeft {...chances} />
    </SignCard>
  )
}

function ChancesLeft({ leftUseChance, leftBuyChance, chancePoint }: Chances) {
  if (leftUseChance > 0) {
    return (
      <Text style={cardText}>
        继续抽奖{'\n'}剩余<Accent>{leftUseChance}</Accent>次免费机会
      </Text>
    )
  }
  if (leftBuyChance <= 0) return <Text style={cardText}>机会已用完</Text>
  return (
    <Text style={cardText}>
      继续抽奖将<Accent>-{chancePoint}</Accent>Mulbo/次{'\n'}
      剩余<Accent>{leftBuyChance}</Accent>次机会
    </Text>
  )
}
