import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { common } from '@/core/style/common'
import { useEndSpace } from './useEndSpace'

const OnTab = ({ children }: { children: ReactNode }) => (
  <BottomTabBarHeightContext.Provider value={50}>{children}</BottomTabBarHeightContext.Provider>
)

test.each([
  ["leaves room for the phone's buttons", undefined, 13 + 48],
  ['ends right above the tab bar', OnTab, undefined],
])('a list %s', (_, wrapper, paddingBottom) => {
  common.bottomSpace = 48
  const { result } = renderHook(() => useEndSpace({ padding: 13 }), { wrapper })
  expect(StyleSheet.flatten(result.current).paddingBottom).toBe(paddingBottom)
})
