import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { ActionFunction } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { delay } from '@/core/util/delay'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { useOneAtATime } from '@/core/util/oneAtATime'
import type { SignData } from '@/view/shared/signinTypes'
import { getDrawPrice, getFreeDrawCount } from '@/view/shared/signinWheelModel'
import { AccentText } from '../AccentText'
import { DrawResultDialog, getDrawResultText } from './DrawResultDialog'
import { LuckyWheel, type LuckyWheelHandle } from './LuckyWheel'
import type { SigninWheelController } from './SigninWheelController'

/** Time between the end of the animation and the dialog with the result. */
const RESULT_DELAY_MS = 500

interface WheelSectionProps {
  signData: Immutable<SignData>
  action: ActionFunction<SigninWheelController>
}

export function WheelSection({ signData, action }: WheelSectionProps) {
  const wheel = useRef<LuckyWheelHandle>(null)
  const freeDrawCount = getFreeDrawCount(signData)
  const paidDrawCount = signData.get('leftBuyChance') ?? 0
  const canDraw = freeDrawCount + paidDrawCount > 0

  const [draw, isDrawing] = useOneAtATime(async (shownCheckIn?: typeof signData) => {
    const result = await action('buyChanceAndDrawTask', shownCheckIn)
    if (!result) return action('fetch')
    const { task, sign, ...chances } = result
    await wheel.current?.start(task.type)
    action('fetch')
    await delay(RESULT_DELAY_MS)
    if (!action('isOnTop')) return message(getDrawResultText(task))
    page.showView(<DrawResultDialog data={task} {...chances} drawTask={() => draw(sign)} />)
  })

  const renderCaption = () => {
    if (freeDrawCount > 0) {
      return (
        <Text>
          剩余<AccentText>{freeDrawCount}</AccentText>次免费机会
        </Text>
      )
    }
    if (!canDraw) return '机会已用完'
    return (
      <Text>
        <AccentText>{getDrawPrice(signData)}</AccentText>Mulbo/次，剩余<AccentText>{paidDrawCount}</AccentText>次机会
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
