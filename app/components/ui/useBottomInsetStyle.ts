import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { useContext } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'

/**
 * Returns the content style of a list with extra bottom padding, because the phone's navigation buttons cover the
 * bottom of the screen. Lists above the app's tab bar don't need the padding.
 */
export function useBottomInsetStyle(style?: StyleProp<ViewStyle>) {
  const isOnTab = useContext(BottomTabBarHeightContext) !== undefined
  if (isOnTab || !common.bottomSpace) return style
  const { padding = 0, paddingVertical = padding, paddingBottom = paddingVertical } = StyleSheet.flatten(style) ?? {}
  return [style, { paddingBottom: Number(paddingBottom) + common.bottomSpace }]
}
