import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getTouchFilterProps } from '@/platform/touchFilter'

const DOUBLE_TAP_MS = 400
/** Minimum time, in ms, during which new content ignores taps: users meant to tap what was there before. */
const MIN_SHIELD_MS = 200
/**
 * Maximum time, in ms, between a touch and the new content that it opens. Content that appears later wasn't opened by
 * that touch.
 */
const MAX_RENDER_DELAY_MS = 2000

/** Start of the last touch that wasn't ignored, as `performance.now()` returns it. */
let lastTouchAt = Number.NEGATIVE_INFINITY
/** Time when a new screen or overlay last appeared, as `performance.now()` returns it. */
let newContentAt = Number.NEGATIVE_INFINITY

/** Returns the time until which new content ignores touches. */
const getShieldEnd = (contentShownAt: number) =>
  contentShownAt - lastTouchAt < MAX_RENDER_DELAY_MS
    ? Math.max(lastTouchAt + DOUBLE_TAP_MS, contentShownAt + MIN_SHIELD_MS)
    : contentShownAt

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
 *
 * Set `part` if only a part of the screen is new. Otherwise, taps are ignored on the whole screen, also those that a
 * busy phone delivers only after the shield is gone.
 */
export function SecondTapShield({ part = false }) {
  const [isUp, setUp] = useState(() => getShieldEnd(performance.now()) > performance.now())
  useEffect(() => {
    const now = performance.now()
    if (!part) newContentAt = now
    const timer = setTimeout(() => setUp(false), getShieldEnd(now) - now)
    return () => clearTimeout(timer)
  }, [part])
  // For a whole new screen, let Android remove this empty view: the user can then scroll immediately, and
  // `shouldIgnoreTouch` ignores the second tap. For a part of a screen, `collapsable={false}` keeps the view.
  return isUp && <View style={StyleSheet.absoluteFill} collapsable={!part} />
}
