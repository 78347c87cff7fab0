/** Runs asynchronous tasks one after the other. If one fails, the next ones still run. */
export class TaskQueue {
  private last: Promise<unknown> = Promise.resolve()

  run<Result>(task: () => Result | Promise<Result>): Promise<Result> {
    const result = this.last.then(() => task())
    this.last = result.catch(() => {})
    return result
  }
}
