import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getTouchFilterProps } from '@/platform/touchFilter'

/** Maximum time between the two taps of a double tap, in ms. */
const DOUBLE_TAP_MS = 400
/** Ignore taps on content that is visible for less than this time, in ms: they were meant for the earlier content. */
const MIN_SHIELD_MS = 200
/** Content that appears later than this after a touch, in ms, wasn't opened by that touch. */
const MAX_RENDER_DELAY_MS = 2000

/**
 * Time when the last touch began that wasn't ignored, and when new content last appeared, both as `performance.now()`.
 */
let lastTouchAt = Number.NEGATIVE_INFINITY
let newContentAt = Number.NEGATIVE_INFINITY

/** Returns the time until which touches on new content are ignored. `drawn` is the time when the content appeared. */
const getShieldEnd = (drawn: number) =>
  drawn - lastTouchAt < MAX_RENDER_DELAY_MS ? Math.max(lastTouchAt + DOUBLE_TAP_MS, drawn + MIN_SHIELD_MS) : drawn

/**
 * Called for every touch with the time when it began. Returns whether to ignore the touch, because it was meant for
 * what was on screen before the current content.
 */
export function shouldIgnoreTouch(time: number) {
  const isLate = newContentAt > lastTouchAt && time < getShieldEnd(newContentAt)
  if (!isLate) lastTouchAt = time
  return isLate
}

export const hasTouchSince = (time: number) => lastTouchAt >= time

/** Props for the root view of the app, which make it ignore touches that were meant for earlier content. */
export const touchFilterProps = getTouchFilterProps(shouldIgnoreTouch)

/**
 * Covers new content for a moment, so that the second tap of a double tap doesn't hit a button there by accident.
 * Render it inside or above the new content.
 * A busy phone may deliver the second tap even later. Such taps are ignored by the time when they began, unless `part`
 * is set: then only a part of the screen is new, and taps on the rest must still work.
 */
export function SecondTapShield({ part = false }) {
  const [isUp, setUp] = useState(() => getShieldEnd(performance.now()) > performance.now())
  useEffect(() => {
    const now = performance.now()
    if (!part) newContentAt = now
    const timer = setTimeout(() => setUp(false), getShieldEnd(now) - now)
    return () => clearTimeout(timer)
  }, [part])
  // Android removes views without visible content unless `collapsable` is false. That is fine for a whole new screen,
  // where late taps are ignored by their time, and lets the user scroll a list immediately.
  return isUp && <View style={StyleSheet.absoluteFill} collapsable={!part} />
}
