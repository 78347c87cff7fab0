import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** How long an overlay takes to slide in, and a user to tap twice. */
const ARRIVAL_TIME = 300

/** Lies over a new overlay and catches the second half of a double tap, which would close it or choose something in it. */
export function ArrivalShield() {
  const [isArriving, setArriving] = useState(true)
  useEffect(() => {
    const timer = setTimeout(() => setArriving(false), ARRIVAL_TIME)
    return () => clearTimeout(timer)
  }, [])
  return isArriving && <View style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} />
}
