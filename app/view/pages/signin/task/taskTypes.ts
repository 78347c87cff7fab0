/** What a task waits for. */
export const taskStates = { toDo: 1, toClaim: 2, failed: 3, completed: 4 } as const

/** A task that the user has drawn on the lucky wheel. */
export interface ClientTask {
  pointSignActivityTaskClientId: number
  title: string
  description: string
  /** The Mulbo that it pays. */
  point: number
  /** A `SignTaskType`. */
  taskType: number
  /** Where it is done, if that is a page. */
  link?: string
  /** One of `taskStates`. */
  state: number
}

/** How the user does. */
export interface TaskSummary {
  /** The user; absent before the first answer. */
  client?: { image?: string }
  /** Completed tasks. */
  taskCount: number
  /** The share of members that the user is ahead of, as shown. */
  taskCountRate: number | string
}

export interface TaskPage extends TaskSummary {
  clientTasks: { data: ClientTask[] | null; count: number }
}
