const RESEND_DELAY_SECONDS = 60

/**
 * Counts down until the user can request another SMS code. Calls `onStep` with the seconds left: with 60 at once, then
 * every second down to 0. Returns the function that stops the countdown.
 */
export function startResendCountdown(onStep: (left: number) => void) {
  // Compare times instead of counting steps: timers stand still while the user looks for the code in another app.
  const end = Date.now() + RESEND_DELAY_SECONDS * 1000
  const step = () => {
    const left = Math.max(0, Math.round((end - Date.now()) / 1000))
    if (!left) clearInterval(timer)
    onStep(left)
  }
  const timer = setInterval(step, 1000)
  step()
  return () => clearInterval(timer)
}
