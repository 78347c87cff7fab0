import { useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import type { SevenSignData } from '@/view/shared/signinTypes'
import { AccentText } from '../AccentText'
import { getCheckInPictureUrl } from '../getCheckInPictureUrl'
import { SevenSignDayTile } from './SevenSignDayTile'
import { ShadowButton } from './ShadowButton'

const CARD_WIDTH = common.size.width - 60
const PATH_PICTURE_WIDTH = 0.854 * CARD_WIDTH
const PATH_PICTURE_MARGIN = (CARD_WIDTH - PATH_PICTURE_WIDTH) / 2
const TOTAL_REWARD_DAYS = 7

interface SevenSignPopupProps extends OverlayProps {
  data: SevenSignData
  /**
   * Claims today's reward. Resolves to the updated data, or to undefined if the server doesn't respond. Errors are
   * shown to the user.
   */
  sign(): Promise<SevenSignData | undefined>
  /** Called when the popup closes, if the user has claimed the rewards of all seven days. */
  onAllDaysClaimed(): void
}

/** Shows the seven rewards that the user can claim, one per day, with a button to claim today's. */
export function SevenSignPopup({ data, sign, onAllDaysClaimed, _viewNode }: SevenSignPopupProps) {
  const [{ todaySign, continueNum }, setClaims] = useState(data)
  const pendingClaim = useRef<ReturnType<typeof sign>>(undefined)

  const getDayState = (day: number) => {
    if (day < continueNum) return 'claimed'
    return !todaySign && day === continueNum ? 'today' : 'future'
  }
  const claim = async () => {
    pendingClaim.current = sign()
    const claimed = await pendingClaim.current
    if (claimed) setClaims(claimed)
  }
  const close = async () => {
    page.hideView(_viewNode)
    // Wait for a pending claim: it may be the one for the last day.
    const claimed = await pendingClaim.current
    if ((claimed ?? data).continueNum === TOTAL_REWARD_DAYS) onAllDaysClaimed()
  }

  return (
    <View style={styles.layer}>
      <Pressable accessibilityLabel="关闭" style={StyleSheet.absoluteFill} onPress={close} />
      <View style={styles.card}>
        <ScaleImage image={getCheckInPictureUrl('sevenDays', 630, 180)} width={CARD_WIDTH} />
        <View style={styles.days}>
          <ScaleImage image={getCheckInPictureUrl('path', 546, 221)} width={PATH_PICTURE_WIDTH} style={styles.path} />
          {data.signPoint.map(
            (point, day) =>
              Boolean(point) && (
                <SevenSignDayTile key={day} day={day} state={getDayState(day)} point={point} cardWidth={CARD_WIDTH} />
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
          领取<AccentText>{data.todayPoint}</AccentText>Mulbo
        </Text>
      </View>
      <Pressable accessibilityRole="button" accessibilityLabel="关闭" style={styles.close} onPress={close}>
        <SignedImage source={images.new.x} style={styles.cross} />
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.8),
  card: { width: CARD_WIDTH, borderRadius: 20, overflow: 'hidden', backgroundColor: '#fff' },
  days: { height: 0.52 * CARD_WIDTH },
  path: { position: 'absolute', top: PATH_PICTURE_MARGIN, left: PATH_PICTURE_MARGIN, backgroundColor: 'transparent' },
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
