import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

/** Highlights a part of a text in the accent color. Use it inside a `Text`. */
export const AccentText = ({ children }: { children: ReactNode }) => <Text style={styles.accent}>{children}</Text>

const styles = StyleSheet.create({ accent: { color: colors.accent } })
