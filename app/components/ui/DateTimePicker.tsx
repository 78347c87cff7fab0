import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { format, parseServerTime, SERVER_TIME_FORMAT } from '@/core/util/dates'
import { getServerTime } from '@/core/util/serverTime'
import { WheelPicker } from './WheelPicker'
import { WheelPickerSheet } from './WheelPickerSheet'

interface DateTimePickerProps extends OverlayProps {
  title?: string
  /** Preselected time in the server's format, e.g. "2024-03-05 20:00:00". Defaults to the next full hour. */
  date?: string
  /** Called with the selected time, in the same format as `date`, when the user confirms. */
  onDateChange(date: string): void
}

const DAY_MS = 24 * 60 * 60 * 1000
const HOUR_MS = 60 * 60 * 1000
const WEEKDAYS = '日一二三四五六'

const getNextFullHour = () => new Date(Math.ceil(getServerTime() / HOUR_MS) * HOUR_MS)
const getMidnight = (moment: Date) => new Date(moment).setHours(0, 0, 0, 0)
const padToTwoDigits = (entry: number) => String(entry).padStart(2, '0')

export function DateTimePicker({ title, date, onDateChange, _viewNode }: DateTimePickerProps) {
  const [now] = useState(() => new Date(getServerTime()))
  const [start] = useState(() => (date ? parseServerTime(date) : getNextFullHour()))
  const [day, setDay] = useState(() => Math.max(0, Math.round((getMidnight(start) - getMidnight(now)) / DAY_MS)))
  const [selectedHour, setHour] = useState(start.getHours())
  const [selectedMinute, setMinute] = useState(start.getMinutes())

  // Past times can't be selected: today starts at the current hour, and the current hour at the current minute.
  const firstHour = day ? 0 : now.getHours()
  const hour = Math.max(selectedHour, firstHour)
  const firstMinute = day || hour > firstHour ? 0 : now.getMinutes()
  const minute = Math.max(selectedMinute, firstMinute)

  const getDateAfter = (days: number) => new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, hour, minute)
  const formatDay = (days: number) => {
    const moment = getDateAfter(days)
    return days ? `${format(moment, 'M月d日')} 周${WEEKDAYS[moment.getDay()]}` : '今天'
  }

  return (
    <WheelPickerSheet
      title={title}
      onConfirm={() => onDateChange(format(getDateAfter(day), SERVER_TIME_FORMAT))}
      _viewNode={_viewNode}
    >
      <View style={styles.wheels}>
        <WheelPicker label="日期" start={day} toText={formatDay} onChange={setDay} style={styles.day} />
        {/* A wheel reads `start` only on mount, so the key remounts the wheel when its first entry changes. */}
        <WheelPicker
          key={`hour${firstHour}`}
          label="时"
          from={firstHour}
          to={23}
          start={hour}
          toText={padToTwoDigits}
          onChange={setHour}
        />
        <WheelPicker
          key={`minute${firstMinute}`}
          label="分"
          from={firstMinute}
          to={59}
          start={minute}
          toText={padToTwoDigits}
          onChange={setMinute}
        />
      </View>
    </WheelPickerSheet>
  )
}

const styles = StyleSheet.create({ wheels: { flexDirection: 'row' }, day: { flex: 1.8 } })
