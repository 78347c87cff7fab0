/** Runs asynchronous tasks one after another. A failed one does not stop those behind it. */
export class TaskQueue {
  private last: Promise<unknown> = Promise.resolve()

  run<Result>(task: () => Result | Promise<Result>): Promise<Result> {
    const result = this.last.then(() => task())
    this.last = result.catch(() => {})
    return result
  }
}
