import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { ActionOf } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { delay } from '@/core/util/delay'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { useOneAtATime } from '@/core/util/oneAtATime'
import type { SignData } from '@/view/shared/signinTypes'
import { drawPrice, freeDraws } from '@/view/shared/signinWheelModel'
import { Accent } from '../Accent'
import { DrawResultDialog, drawnText } from './DrawResultDialog'
import { LuckyWheel, type LuckyWheelHandle } from './LuckyWheel'
import type { SigninWheelController } from './SigninWheelController'

/** Between the wheel's stop and the dialog that tells what was drawn. */
const PAUSE = 500

interface WheelSectionProps {
  signData: Immutable<SignData>
  action: ActionOf<SigninWheelController>
}

/** The wheel, and below it what the next draw costs. */
export function WheelSection({ signData, action }: WheelSectionProps) {
  const wheel = useRef<LuckyWheelHandle>(null)
  const free = freeDraws(signData)
  const left = signData.get('leftBuyChance') ?? 0
  const canDraw = free + left > 0

  const [draw, isDrawing] = useOneAtATime(async (read?: typeof signData) => {
    const result = await action('buyChanceAndDrawTask', read)
    if (!result) return action('fetch')
    const { task, sign, ...chances } = result
    await wheel.current?.start(task.type)
    action('fetch')
    await delay(PAUSE)
    if (!action('isOnTop')) return message(drawnText(task))
    page.showView(<DrawResultDialog data={task} {...chances} drawTask={() => draw(sign)} />)
  })

  const renderCaption = () => {
    if (free > 0) {
      return (
        <Text>
          剩余<Accent>{free}</Accent>次免费机会
        </Text>
      )
    }
    if (!canDraw) return '机会已用完'
    return (
      <Text>
        <Accent>{drawPrice(signData)}</Accent>Mulbo/次，剩余<Accent>{left}</Accent>次机会
      </Text>
    )
  }
  return (
    <LuckyWheel
      ref={wheel}
      active={canDraw && !isDrawing}
      text={renderCaption()}
      onPress={canDraw ? () => draw() : undefined}
      style={styles.wheel}
    />
  )
}

const styles = StyleSheet.create({ wheel: { alignSelf: 'center', marginBottom: rpx(10) } })
