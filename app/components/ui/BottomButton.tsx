import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { common } from '@/core/style/common'
import { FilledButton } from './FilledButton'

/** A full-width button at the bottom of the screen for the main action of a page. */
export const BottomButton = ({ style, ...button }: ComponentProps<typeof FilledButton>) => (
  <FilledButton {...button} style={[styles.button, style]} />
)

const styles = StyleSheet.create({
  button: { height: 50, marginTop: 0, marginBottom: common.bottomSpace, marginHorizontal: 0, borderRadius: 0 },
})
