/*
 * Runs two countdowns in sequence, one to the begin time and then one to the end time, and renders
 * according to the state they have reached. The hook owns the timers, the state and the remaining
 * time, while the component only formats them. Each change of state is also reported to the
 * parent.
 */
import { useEffect, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { countdown, format, parseServerTime, type TimeLeft } from '@/core/util/dates'

/** 'not' before `beginTime`, 'start' between `beginTime` and `endTime`, 'end' after `endTime`. */
export type CountdownState = 'not' | 'start' | 'end'

interface CountdownTimerProps {
  /** `beginTime` and `endTime` are in the server's format, e.g. "2024-03-05 20:00:00". */
  beginTime?: string
  /**
   * Until this is set, nothing counts down and the begin time stays on screen, even if it has
   * passed.
   */
  endTime?: string
  beginTimeFormat?: string
  /**
   * Called with 'start' and later 'end', but never with the initial 'not'. If both times have
   * passed at the outset, both calls come right away.
   */
  onChangeState?(state: CountdownState): void
  fontStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

/** Shows the begin time until it's reached, then a countdown to the end time, and nothing after that. */
export function CountdownTimer(props: CountdownTimerProps) {
  const { beginTime, beginTimeFormat = 'MM月dd日 开始', fontStyle, style } = props
  const { groupState, left } = useCountdown(props)

  if (groupState === 'end') return null
  if (groupState === 'not') {
    return (
      <View style={style}>
        <Text style={fontStyle}>{beginTime && format(parseServerTime(beginTime), beginTimeFormat)}</Text>
      </View>
    )
  }
  return (
    <View style={[styles.row, style]}>
      {units.map(({ field, name }) => (
        <View key={field} style={[styles.row, styles.narrow]}>
          <View style={[styles.box, styles.narrow]}>
            <Text style={[styles.number, fontStyle]}>{String(left[field]).padStart(2, '0')}</Text>
          </View>
          <Text style={[styles.unit, fontStyle]}>{name}</Text>
        </View>
      ))}
    </View>
  )
}

/** Starts the countdown as soon as both times are set, and ignores later changes of the times. */
function useCountdown({ beginTime, endTime, onChangeState }: CountdownTimerProps) {
  const [groupState, setGroupState] = useState<CountdownState>('not')
  const [left, setLeft] = useState<TimeLeft>({ day: 0, hour: 0, minute: 0, second: 0 })
  // Never emptied, so it also records that the countdown has started.
  const timers = useRef<ReturnType<typeof countdown>[]>([])
  // Holds the latest callback, so the long-lived timers don't call one from an old render.
  const report = useRef(onChangeState)
  report.current = onChangeState

  useEffect(() => {
    // A second run would start duplicate timers and report the states twice.
    if (timers.current.length || !beginTime || !endTime) return
    const enter = (state: CountdownState) => {
      report.current?.(state)
      setGroupState(state)
    }
    const countToEnd = () =>
      countdown(parseServerTime(endTime), (rest) => {
        if (rest) setLeft(rest)
        else enter('end')
      })
    // `rest` is empty once the time is reached. Only then does the countdown to the end begin, so
    // 'start' comes before 'end' even if both times are past.
    const begin = countdown(parseServerTime(beginTime), (rest) => {
      if (rest) return
      enter('start')
      timers.current.push(countToEnd())
    })
    timers.current.push(begin)
  }, [beginTime, endTime])

  // Kept apart from the effect above: a cleanup there would stop the timers when a time changes,
  // and the guard would prevent a restart. The array is read on unmount, so it includes the timer
  // added later.
  useEffect(() => () => timers.current.forEach(clearInterval), [])

  return { groupState, left }
}

const units = [
  { field: 'day', name: '天' },
  { field: 'hour', name: '时' },
  { field: 'minute', name: '分' },
  { field: 'second', name: '秒' },
] as const

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  /** Lets the number boxes shrink on small screens. */
  narrow: { flexShrink: 1 },
  box: {
    width: 46,
    height: 30,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: common.color.blueColor,
  },
  number: { fontSize: 14, color: '#fff' },
  unit: { marginHorizontal: 5, fontSize: 14, color: common.color.defaultFontColor },
})
