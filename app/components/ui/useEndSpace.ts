import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { useContext } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'

/**
 * The style of a list's content, with room at its end for the phone's own buttons, which lie over the app. Above the
 * tab bar there are none.
 */
export function useEndSpace(style?: StyleProp<ViewStyle>) {
  const isOnTab = useContext(BottomTabBarHeightContext) !== undefined
  if (isOnTab || !common.bottomSpace) return style
  const { padding = 0, paddingVertical = padding, paddingBottom = paddingVertical } = StyleSheet.flatten(style) ?? {}
  return [style, { paddingBottom: Number(paddingBottom) + common.bottomSpace }]
}
