type Task = (done: () => void) => void

/** Lets the calling code finish before a task starts. */
const PAUSE = 1

/** Runs tasks one after another; each says itself when it is done. */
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
    }, PAUSE)
  }
}
