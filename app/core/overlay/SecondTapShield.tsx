import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { touchFilter } from '@/platform/touchFilter'

/** From the first touch on, the second half of a double tap has begun by then. */
const DOUBLE_TAP = 400
/** Nobody means what has been there for less than that: it lies where something else was tapped in vain. */
const UNSEEN = 200
/** What is drawn later than this after a touch has nothing to do with it. */
const LONGEST_DRAWING = 2000

/** When the last touch began that did something, and when something was opened or uncovered last. */
let touchedAt = Number.NEGATIVE_INFINITY
let drawnAt = Number.NEGATIVE_INFINITY

/** Until when touches are not meant for what was drawn at this time. */
const getEnd = (drawn: number) =>
  drawn - touchedAt < LONGEST_DRAWING ? Math.max(touchedAt + DOUBLE_TAP, drawn + UNSEEN) : drawn

/** Takes note of a touch that began at this time, and tells whether it was meant for what lay there before. */
export function isMisled(time: number) {
  const isLate = drawnAt > touchedAt && time < getEnd(drawnAt)
  if (!isLate) touchedAt = time
  return isLate
}

export const isTouchedSince = (time: number) => touchedAt >= time

/** For the view around the whole app. */
export const touchProps = touchFilter(isMisled)

/**
 * Stands in what a tap has just opened or uncovered, and covers it for as long as the second half of a double tap may
 * begin. What a busy phone hands on even later is ignored by its own time, unless only a `part` of the screen is new.
 */
export function SecondTapShield({ part = false }) {
  const [isUp, setUp] = useState(() => getEnd(performance.now()) > performance.now())
  useEffect(() => {
    const now = performance.now()
    if (!part) drawnAt = now
    const timer = setTimeout(() => setUp(false), getEnd(now) - now)
    return () => clearTimeout(timer)
  }, [part])
  // A phone leaves out a view that only has a place. Over a whole screen it may: late taps are ignored by their time,
  // and a list can be scrolled at once.
  return isUp && <View style={StyleSheet.absoluteFill} collapsable={!part} />
}
