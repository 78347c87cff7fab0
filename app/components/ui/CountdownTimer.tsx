import { useEffect, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { countdown, format, readTime, type TimeLeft } from '@/core/util/dates'

/** Before the first time, between the two, and after the second. */
export type CountdownState = 'not' | 'start' | 'end'

interface CountdownTimerProps {
  /** Both as "yyyy-MM-dd hh:mm:ss". */
  beginTime?: string
  endTime?: string
  beginTimeFormat?: string
  onChangeState?(state: CountdownState): void
  fontStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

/** Shows when something begins, and then the time left until its end. */
export function CountdownTimer(props: CountdownTimerProps) {
  const { beginTime, beginTimeFormat = 'MM月dd日 开始', fontStyle, style } = props
  const { groupState, left } = useCountdown(props)

  if (groupState === 'end') return null
  if (groupState === 'not') {
    return (
      <View style={style}>
        <Text style={fontStyle}>{beginTime && format(readTime(beginTime), beginTimeFormat)}</Text>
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

/** Starts once, with the first two times that it is given. */
function useCountdown({ beginTime, endTime, onChangeState }: CountdownTimerProps) {
  const [groupState, setGroupState] = useState<CountdownState>('not')
  const [left, setLeft] = useState<TimeLeft>({ day: 0, hour: 0, minute: 0, second: 0 })
  const timers = useRef<ReturnType<typeof countdown>[]>([])
  const report = useRef(onChangeState)
  report.current = onChangeState

  useEffect(() => {
    if (timers.current.length || !beginTime || !endTime) return
    const enter = (state: CountdownState) => {
      report.current?.(state)
      setGroupState(state)
    }
    const countToEnd = () =>
      countdown(readTime(endTime), (rest) => {
        if (rest) setLeft(rest)
        else enter('end')
      })
    const begin = countdown(readTime(beginTime), (rest) => {
      if (rest) return
      enter('start')
      timers.current.push(countToEnd())
    })
    timers.current.push(begin)
  }, [beginTime, endTime])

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
  /** On a small phone the boxes are narrower. */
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
