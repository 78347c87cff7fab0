/** What plays, or was played last. */
let last: { stop(): void } | undefined

/** Only one medium plays at a time: to be called by each before it begins, and without one where silence is wanted. */
export function stopPreMedia(player?: { stop(): void }) {
  if (last !== player) last?.stop()
  last = player
}

/** To be called by a player that leaves the screen. */
export function forgetMedia(player: { stop(): void }) {
  if (last === player) last = undefined
}
