/*
 * Shows a chosen time as a button that looks like a text field, and opens a picker in an overlay
 * when tapped. It stores nothing itself: the picker hands the confirmed time to `onDateChange`,
 * and the text changes once the parent passes it back as `date`.
 */
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { DateTimePicker } from './DateTimePicker'

interface DateTimeInputProps {
  /** Selected time in the server's format, e.g. "2024-03-05 20:00:00", or an empty string. */
  date: string
  onDateChange(date: string): void
  /**
   * Also used as the title of the picker.
   */
  placeholder?: string
  style?: StyleProp<ViewStyle>
}

export function DateTimeInput({ date, onDateChange, placeholder = '开始时间', style }: DateTimeInputProps) {
  // The picker gets the `date` of the moment it's opened.
  const choose = () => page.showView(<DateTimePicker title={placeholder} date={date} onDateChange={onDateChange} />)
  return (
    <TouchableOpacity accessibilityRole="button" style={[styles.field, style]} onPress={choose}>
      <Text style={[styles.text, !date && styles.placeholder]}>{date || placeholder}</Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  field: {
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 4,
    justifyContent: 'center',
    backgroundColor: common.color.backgroundColor,
  },
  text: { fontSize: 14, color: common.color.defaultFontColor },
  placeholder: { color: common.color.placeholderTextColor },
})
