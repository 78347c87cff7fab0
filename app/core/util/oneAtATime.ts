/**
 * For what pays, posts, publishes or deletes: ignores further calls until the task's promise settles.
 * Make one for each screen, for example in `initialize` of its model.
 */
export function oneAtATime<Args extends unknown[], Result>(task: (...args: Args) => Promise<Result>) {
  let isRunning = false
  return async (...args: Args) => {
    if (isRunning) return
    isRunning = true
    try {
      return await task(...args)
    } finally {
      isRunning = false
    }
  }
}
