import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { format, readTime, SERVER_TIME } from '@/core/util/dates'
import { serviceTime } from '@/core/util/serviceTime'
import { Wheel } from './Wheel'
import { WheelSheet } from './WheelSheet'

interface DateTimePickerProps extends OverlayProps {
  title?: string
  /** Where the wheels start, as the service writes times; without it they start at the next full hour. */
  date?: string
  /** Gets the chosen moment in the same form. */
  onDateChange(date: string): void
}

const DAY = 24 * 60 * 60 * 1000
const HOUR = 60 * 60 * 1000
const WEEKDAYS = '日一二三四五六'

const nextFullHour = () => new Date(Math.ceil(serviceTime() / HOUR) * HOUR)
const midnight = (moment: Date) => new Date(moment).setHours(0, 0, 0, 0)
const twoDigits = (entry: number) => String(entry).padStart(2, '0')

/** Asks for a moment that is still to come. */
export function DateTimePicker({ title, date, onDateChange, _viewNode }: DateTimePickerProps) {
  const [now] = useState(() => new Date(serviceTime()))
  const [start] = useState(() => (date ? readTime(date) : nextFullHour()))
  const [day, setDay] = useState(() => Math.max(0, Math.round((midnight(start) - midnight(now)) / DAY)))
  const [turnedHour, setHour] = useState(start.getHours())
  const [turnedMinute, setMinute] = useState(start.getMinutes())

  // The first day begins now, and so does its first hour.
  const firstHour = day ? 0 : now.getHours()
  const hour = Math.max(turnedHour, firstHour)
  const firstMinute = day || hour > firstHour ? 0 : now.getMinutes()
  const minute = Math.max(turnedMinute, firstMinute)

  const momentAt = (days: number) => new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, hour, minute)
  const toDay = (days: number) => {
    const moment = momentAt(days)
    return days ? `${format(moment, 'M月d日')} 周${WEEKDAYS[moment.getDay()]}` : '今天'
  }

  return (
    <WheelSheet title={title} onConfirm={() => onDateChange(format(momentAt(day), SERVER_TIME))} _viewNode={_viewNode}>
      <View style={styles.wheels}>
        <Wheel label="日期" start={day} toText={toDay} onChange={setDay} style={styles.day} />
        {/* A wheel that begins elsewhere is another one. */}
        <Wheel
          key={`hour${firstHour}`}
          label="时"
          from={firstHour}
          to={23}
          start={hour}
          toText={twoDigits}
          onChange={setHour}
        />
        <Wheel
          key={`minute${firstMinute}`}
          label="分"
          from={firstMinute}
          to={59}
          start={minute}
          toText={twoDigits}
          onChange={setMinute}
        />
      </View>
    </WheelSheet>
  )
}

const styles = StyleSheet.create({ wheels: { flexDirection: 'row' }, day: { flex: 1.8 } })
