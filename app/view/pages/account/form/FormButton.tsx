import { useState } from 'react'
import { StyleSheet, TouchableOpacity } from 'react-native'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { oneAtATime } from '@/core/util/oneAtATime'

interface FormButtonProps {
  title: string
  /** Whether the form can be sent: all that it needs is there. */
  isActive?: boolean
  /** Further taps are ignored until its promise settles. */
  onPress(): unknown
}

/** Sends a form. */
export function FormButton({ title, isActive = true, onPress }: FormButtonProps) {
  const [once] = useState(() => oneAtATime(async (task: () => unknown) => task()))
  return (
    <TouchableOpacity
      accessibilityRole="button"
      style={[styles.button, !isActive && styles.inactive]}
      disabled={!isActive}
      onPress={() => once(onPress)}
    >
      <Text style={styles.title}>{title}</Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    height: rpx(88),
    marginTop: rpx(60),
    borderRadius: rpx(8),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.orangeB,
  },
  inactive: { opacity: 0.5 },
  title: { fontSize: rpx(32), color: '#fff' },
})
