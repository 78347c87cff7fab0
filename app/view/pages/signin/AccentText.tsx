import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

/** Use this inside a `Text`, to highlight a part of the text. */
export const AccentText = ({ children }: { children: ReactNode }) => <Text style={styles.accent}>{children}</Text>

const styles = StyleSheet.create({ accent: { color: colors.accent } })
