import { errorHandle } from '@/core/errors/errorHandle'

type Task = () => void

/**
 * The queue that every re-render of a screen passes through. It is held back while a screen is
 * being built or is gaining focus, so that drawing does not disturb the animation.
 */
class InteractionQueue {
  tasks: Task[] = []
  isPause = false

  addTask(task: Task) {
    this.tasks.push(task)
    if (!this.isPause) this.run()
  }

  pause() {
    this.isPause = true
  }

  resume() {
    this.isPause = false
    this.run()
  }

  /** Also runs what a task adds while it runs: each is taken off the list before it is called. */
  run() {
    for (let task = this.tasks.shift(); task; task = this.tasks.shift()) {
      try {
        task()
      } catch (error) {
        errorHandle(error, 'error')
      }
    }
  }
}

export const InteractionHelper = new InteractionQueue()
