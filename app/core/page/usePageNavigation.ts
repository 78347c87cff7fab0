import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { useContext, useMemo } from 'react'
import { location } from '@/core/navigation/location'
import type { NavigationRoute } from '@/core/navigation/rootNavigator'
import { page } from './page'

/** Returns functions to navigate, and to read the address with which the component's screen was opened. */
export function usePageNavigation() {
  const navigation = useContext(NavigationContext)
  const route = useContext(NavigationRouteContext) as NavigationRoute | undefined
  // biome-ignore lint/correctness/useExhaustiveDependencies: callers rely on a stable object
  return useMemo(() => {
    const getUrl = () => route?.params?.url || route?.name || ''
    return {
      go: (address: string) => page.go(address),
      back: (count?: number) => page.back(count),
      getUrl,
      getParam: (name: string) => location.getQueryArgv(name, getUrl()),
      getSegment: (index: number) => location.getSegment(index, getUrl()) ?? '',
    }
  }, [navigation])
}
