const RESEND_DELAY_SECONDS = 60

/**
 * Counts down until the user can request another SMS code. Calls `onStep` with the seconds left: with 60 at once, then
 * every second down to 0. Returns the function that stops the countdown.
 */
export function startResendCountdown(onStep: (left: number) => void) {
  let left = RESEND_DELAY_SECONDS
  const timer = setInterval(() => {
    left -= 1
    if (!left) clearInterval(timer)
    onStep(left)
  }, 1000)
  onStep(left)
  return () => clearInterval(timer)
}
