/** The player that is playing, or was playing last. */
let lastPlayer: { stop(): void } | undefined

/**
 * Stops the previous player, so that only one plays at a time. Each player calls this function when it starts. Without
 * an argument, the function silences all players, e.g. before recording.
 */
export function stopPreMedia(player?: { stop(): void }) {
  if (lastPlayer !== player) lastPlayer?.stop()
  lastPlayer = player
}

/** Called when a player unmounts, so that `stopPreMedia` no longer stops it. */
export function unregisterPlayer(player: { stop(): void }) {
  if (lastPlayer === player) lastPlayer = undefined
}
