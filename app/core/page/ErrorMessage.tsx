import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface ErrorMessageProps {
  text: string
  /** What the user can do about it: a row of `ErrorAction`s. */
  children: ReactNode
}

/** A full-size error message: the common look of all errors that replace a page. */
export const ErrorMessage = ({ text, children }: ErrorMessageProps) => (
  <View style={styles.page}>
    <Text style={styles.text}>{text}</Text>
    <View style={styles.actions}>{children}</View>
  </View>
)

/** An icon with a label. The parent handles the taps. */
export const ErrorAction = ({ icon, label }: { icon: number; label: string }) => (
  <View style={styles.action}>
    <Image source={icon} style={styles.icon} tintColor={colors.orangeA} />
    <Text style={styles.label}>{label}</Text>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: rpx(750), alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  text: { fontSize: rpx(32), color: colors.black31 },
  actions: { flexDirection: 'row', marginTop: rpx(60) },
  action: { alignItems: 'center', marginHorizontal: rpx(50) },
  icon: { width: rpx(60), height: rpx(60) },
  label: { marginTop: rpx(16), fontSize: rpx(28), color: colors.blackA },
})
