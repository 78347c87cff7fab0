import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

/** The part of a text that counts: `<Text>剩余<Accent>3</Accent>次机会</Text>`. */
export const Accent = ({ children }: { children: ReactNode }) => <Text style={styles.accent}>{children}</Text>

const styles = StyleSheet.create({ accent: { color: colors.accent } })
