import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** How long an overlay takes to slide in, and a user to tap twice. */
const ARRIVAL_TIME = 300

/**
 * Lies over a new overlay, or where one has just closed, and catches the second half of a double tap: it was not meant
 * for what lies there now.
 */
export function ArrivalShield() {
  const [isArriving, setArriving] = useState(true)
  useEffect(() => {
    const timer = setTimeout(() => setArriving(false), ARRIVAL_TIME)
    return () => clearTimeout(timer)
  }, [])
  return isArriving && <View style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} />
}
