import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { common } from '@/core/style/common'
import { FilledButton } from './FilledButton'

/** For the main action of a page, at the bottom of the screen. */
export const BottomButton = ({ style, ...button }: ComponentProps<typeof FilledButton>) => (
  <FilledButton {...button} style={[styles.button, style]} />
)

const styles = StyleSheet.create({
  button: { height: 50, marginTop: 0, marginBottom: common.bottomSpace, marginHorizontal: 0, borderRadius: 0 },
})
