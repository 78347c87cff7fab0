type Task = (done: () => void) => void

/** Delay before each task, so that the code that calls `run` finishes first. */
const START_DELAY_MS = 1

/** Runs tasks one after the other. Each task calls `done` when it has finished. */
export class SerialQueue {
  private tasks: Task[] = []

  run(task: Task) {
    this.tasks.push(task)
    if (this.tasks.length === 1) this.startNext()
  }

  private startNext() {
    setTimeout(() => {
      this.tasks[0]?.(() => {
        this.tasks.shift()
        if (this.tasks.length) this.startNext()
      })
    }, START_DELAY_MS)
  }
}
