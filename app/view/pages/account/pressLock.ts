import { delay } from '@/core/util/delay'
import { useOneAtATime } from '@/core/util/oneAtATime'

/** Another app needs a moment to come up, and until then the button can still be tapped. */
const SHORTEST_LOCK = 2000

/**
 * One login at a time: ignores further ones until the promise of the first settles, and for two seconds at least.
 * A login through another app gives no promise: some apps never answer, and the spinner keeps the screen meanwhile.
 */
export const usePressLock = () => useOneAtATime((logIn: () => unknown) => Promise.all([logIn(), delay(SHORTEST_LOCK)]))
