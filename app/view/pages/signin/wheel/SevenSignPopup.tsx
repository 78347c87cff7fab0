import { useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { dimLayer } from '@/core/style/dimLayer'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import type { SevenSignData } from '@/view/shared/signinTypes'
import { Accent } from '../Accent'
import { signPicture } from '../signPicture'
import { SevenSignDayTile } from './SevenSignDayTile'
import { ShadowButton } from './ShadowButton'

const WIDTH = common.size.width - 60
const PATH_WIDTH = 0.854 * WIDTH
const PATH_MARGIN = (WIDTH - PATH_WIDTH) / 2
const WHOLE_WEEK = 7

interface SevenSignPopupProps extends OverlayProps {
  data: SevenSignData
  /** Claims today's reward. Gives it as it stands then, if the service answers. After a failure the user has read why. */
  sign(): Promise<SevenSignData | undefined>
  /** The user has closed it and has had the reward of every day. */
  onWholeWeek(): void
}

/** Offers the reward for seven days of use, day by day. */
export function SevenSignPopup({ data, sign, onWholeWeek, _viewNode }: SevenSignPopupProps) {
  const [{ todaySign, continueNum }, setClaims] = useState(data)
  const claiming = useRef<ReturnType<typeof sign>>(undefined)

  const dayState = (day: number) => {
    if (day < continueNum) return 'claimed'
    return !todaySign && day === continueNum ? 'today' : 'future'
  }
  const claim = async () => {
    claiming.current = sign()
    const claimed = await claiming.current
    if (claimed) setClaims(claimed)
  }
  const close = async () => {
    page.hideView(_viewNode)
    // The last day may be on its way.
    const claimed = await claiming.current
    if ((claimed ?? data).continueNum === WHOLE_WEEK) onWholeWeek()
  }

  return (
    <View style={styles.layer}>
      <Pressable accessibilityLabel="关闭" style={StyleSheet.absoluteFill} onPress={close} />
      <View style={styles.card}>
        <ScaleImage image={signPicture('sevenDays', 630, 180)} width={WIDTH} />
        <View style={styles.days}>
          <ScaleImage image={signPicture('path', 546, 221)} width={PATH_WIDTH} style={styles.path} />
          {data.signPoint.map(
            (point, day) =>
              Boolean(point) && (
                <SevenSignDayTile key={day} day={day} state={dayState(day)} point={point} cardWidth={WIDTH} />
              ),
          )}
        </View>
        <ShadowButton
          title={todaySign ? '已领取' : '领取奖励'}
          highlight={todaySign}
          onPress={todaySign ? undefined : claim}
          style={styles.button}
        />
        <Text style={styles.today}>
          领取<Accent>{data.todayPoint}</Accent>Mulbo
        </Text>
      </View>
      <Pressable accessibilityRole="button" accessibilityLabel="关闭" style={styles.close} onPress={close}>
        <SignedImage source={images.new.x} style={styles.cross} />
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: dimLayer(0.8),
  card: { width: WIDTH, borderRadius: 20, overflow: 'hidden', backgroundColor: '#fff' },
  days: { height: 0.52 * WIDTH },
  path: { position: 'absolute', top: PATH_MARGIN, left: PATH_MARGIN, backgroundColor: 'transparent' },
  button: { alignSelf: 'center', marginTop: 20 },
  today: { marginTop: 8, marginBottom: 20, fontSize: 12, textAlign: 'center', color: common.color.defaultFontColor },
  close: {
    width: 30,
    height: 30,
    marginTop: 15,
    borderRadius: 15,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#fff',
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: { width: 18, height: 18, tintColor: '#fff' },
})
