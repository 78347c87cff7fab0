import { NavigationRouteContext } from '@react-navigation/native'
import { useContext, useState } from 'react'
import { rootNavigator } from './rootNavigator'

/** The key of the screen around the component. What lies above the screens belongs to the one that it has opened on. */
export function useScreen() {
  const own = useContext(NavigationRouteContext)?.key
  const [front] = useState(rootNavigator.getFront)
  return own ?? front
}
