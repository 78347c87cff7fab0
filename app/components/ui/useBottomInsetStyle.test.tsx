import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { common } from '@/core/style/common'
import { useBottomInsetStyle } from './useBottomInsetStyle'

const OnTab = ({ children }: { children: ReactNode }) => (
  <BottomTabBarHeightContext.Provider value={50}>{children}</BottomTabBarHeightContext.Provider>
)

test.each([
  ["has extra padding for the phone's navigation buttons", undefined, 13 + 48],
  ['above the tab bar has no extra padding', OnTab, undefined],
])('a list %s', (_, wrapper, paddingBottom) => {
  common.bottomSpace = 48
  const { result } = renderHook(() => useBottomInsetStyle({ padding: 13 }), { wrapper })
  expect(StyleSheet.flatten(result.current).paddingBottom).toBe(paddingBottom)
})
