import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** From the first touch on, the second half of a double tap has come by then. */
const DOUBLE_TAP = 400

let touchedAt = 0

/** Hears of every touch, and leaves it to what it is meant for. */
export function noticeTouch() {
  touchedAt = Date.now()
  return false
}

export const isTouchedSince = (time: number) => touchedAt >= time

/**
 * Lies over what a tap has just opened or uncovered, and catches the second half of a double tap, which was meant for
 * what lay there before.
 */
export function SecondTapShield() {
  const [isUp, setUp] = useState(() => Date.now() < touchedAt + DOUBLE_TAP)
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), touchedAt + DOUBLE_TAP - Date.now())
    return () => clearTimeout(timer)
  }, [])
  return isUp && <View style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} />
}
