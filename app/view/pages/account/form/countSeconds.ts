/** How long the user waits until another code can be sent. */
const SECONDS = 60

/** Counts down to the next code: reports the seconds left, 60 at once and 0 at last. Gives the function that stops it. */
export function countSeconds(onStep: (left: number) => void) {
  let left = SECONDS
  const timer = setInterval(() => {
    left -= 1
    if (!left) clearInterval(timer)
    onStep(left)
  }, 1000)
  onStep(left)
  return () => clearInterval(timer)
}
