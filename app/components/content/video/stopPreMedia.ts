/** The player that is playing, or was playing last. */
let lastPlayer: { stop(): void } | undefined

/**
 * Stops the previous player, so that only one plays at a time. On pages with several players, each one calls this when
 * it starts. Call it without a player to silence all of them, e.g. before recording.
 */
export function stopPreMedia(player?: { stop(): void }) {
  if (lastPlayer !== player) lastPlayer?.stop()
  lastPlayer = player
}

/** Called when a player unmounts, so that `stopPreMedia` no longer stops it. */
export function unregisterPlayer(player: { stop(): void }) {
  if (lastPlayer === player) lastPlayer = undefined
}
