import { errorHandle } from '@/core/errors/errorHandle'

type Task = () => void

/**
 * Queue for the re-renders of all screens. It is paused while a screen is being created or is sliding in, so that
 * rendering doesn't slow down the animation.
 */
class RenderQueue {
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

export const InteractionHelper = new RenderQueue()
