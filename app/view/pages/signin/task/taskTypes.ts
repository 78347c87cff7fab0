/** States of a task. `toClaim` means that the task is completed, but the user hasn't claimed the reward yet. */
export const taskStates = { toDo: 1, toClaim: 2, failed: 3, completed: 4 } as const

/** A task that the user got from the lucky wheel. */
export interface ClientTask {
  pointSignActivityTaskClientId: number
  title: string
  description: string
  /** Reward in Mulbo (the app's points). */
  point: number
  /** Kind of the task, e.g. `SignTaskType.like`. Kinds that aren't in `SignTaskType` have a general icon. */
  taskType: number
  /** Link to the page where the task is completed, if there is one. */
  link?: string
  /** A value of `taskStates`. */
  state: number
}

/** The user's progress, shown above the list of tasks. */
export interface TaskSummary {
  /** The current user. */
  client?: { image?: string }
  /** Number of completed tasks. */
  taskCount: number
  /** Share of all members who have completed fewer tasks than the user, e.g. "68%". */
  taskCountRate: number | string
}

export interface TaskListResponse extends TaskSummary {
  /** The server may leave this out if there are no tasks. */
  clientTasks?: { data?: ClientTask[]; count: number }
}
