import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { tapEnd } from '@/platform/tapEnd'

/** From the first touch on, the second half of a double tap has come by then. */
const DOUBLE_TAP = 400
/** A slow phone draws late, and hands on what was tapped meanwhile only then. */
const LATE_TAP = 200
/** What is drawn later than this after a touch has nothing to do with it. */
const LONGEST_DRAWING = 2000

let touchedAt = 0

/** Hears of every touch, and leaves it to what it is meant for. */
export function noticeTouch() {
  touchedAt = Date.now()
  return false
}

export const isTouchedSince = (time: number) => touchedAt >= time

/** How long the second half of a double tap may still come. */
function getTimeLeft() {
  const age = Date.now() - touchedAt
  return age < LONGEST_DRAWING ? Math.max(DOUBLE_TAP - age, LATE_TAP) : 0
}

/**
 * Lies over what a tap has just opened or uncovered, and catches the second half of a double tap, which was meant for
 * what lay there before.
 */
export function SecondTapShield() {
  const [isUp, setUp] = useState(() => getTimeLeft() > 0)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const dropAfter = (time: number) => {
    clearTimeout(timer.current)
    timer.current = setTimeout(() => setUp(false), time)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    dropAfter(getTimeLeft())
    return () => clearTimeout(timer.current)
  }, [])
  return (
    isUp && (
      <View
        style={StyleSheet.absoluteFill}
        onStartShouldSetResponder={() => true}
        // It stays until the tap that it has caught is over.
        onResponderGrant={() => clearTimeout(timer.current)}
        {...tapEnd(() => setUp(false))}
      />
    )
  )
}
