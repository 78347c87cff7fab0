import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { countdown, parseServerTime, type TimeLeft } from '@/core/util/dates'

/** The countdown is shown only in the last 7 days of a sale. */
const MAX_DAYS_LEFT = 7

const isSaleEndingSoon = ({ day, hour, minute, second }: TimeLeft) =>
  day < MAX_DAYS_LEFT || (day === MAX_DAYS_LEFT && hour + minute + second === 0)

/** Counts down to the end of a sale, given as "yyyy-MM-dd hh:mm:ss". */
export function RestTimer({ endTime }: { endTime?: string }) {
  const [timeLeft, setTimeLeft] = useState<TimeLeft>()
  // A layout effect sets the time before the first frame, so that the countdown doesn't push the content down later.
  useLayoutEffect(() => {
    if (!endTime) return
    const timer = countdown(parseServerTime(endTime), setTimeLeft)
    return () => clearInterval(timer)
  }, [endTime])

  if (!timeLeft || !isSaleEndingSoon(timeLeft)) return null
  const twoDigits = (value: number) => String(value).padStart(2, '0')
  const parts = [
    [timeLeft.day, '天'],
    [twoDigits(timeLeft.hour), '时'],
    [twoDigits(timeLeft.minute), '分'],
    [twoDigits(timeLeft.second), '秒'],
  ]
  return (
    <View style={styles.row}>
      <Text style={styles.title}>距离停售</Text>
      {parts.map(([value, unit]) => (
        <View key={unit} style={styles.part}>
          <Text style={styles.number}>{value}</Text>
          <Text style={styles.unit}>{unit}</Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: rpx(90),
    paddingHorizontal: rpx(30),
    borderTopWidth: 1 / common.pixelRatio,
    borderTopColor: colors.grayB,
  },
  title: { marginRight: rpx(16), fontSize: rpx(28), fontWeight: 'bold', color: colors.black31 },
  part: { flexDirection: 'row', alignItems: 'center' },
  number: {
    minWidth: rpx(44),
    paddingHorizontal: rpx(6),
    borderRadius: rpx(6),
    fontSize: rpx(26),
    lineHeight: rpx(40),
    textAlign: 'center',
    color: '#fff',
    backgroundColor: colors.accent,
    overflow: 'hidden',
  },
  unit: { marginHorizontal: rpx(10), fontSize: rpx(26), color: colors.black31 },
})
