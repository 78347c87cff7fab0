import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { type PageChunk, PageHelper } from '@/core/list/PageHelper'
import { createRecord, type Immutable, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import type { ClientTask, TaskListResponse, TaskSummary } from './taskTypes'

type KeyedTask = ClientTask & { key: number }

export const signinAssignModel = Models.createClass({
  clientTasks: declareField<PageHelper<KeyedTask>>(),
  /** The user's progress with their tasks. Despite the name, this isn't about medals. */
  medalsData: createRecord({ taskCount: 0, taskCountRate: '' }) as Immutable<TaskSummary>,

  initialize() {
    this.clientTasks = new PageHelper(this, '/sign/getClientTask', (answer: TaskListResponse): PageChunk<KeyedTask> => {
      const { clientTasks, client, taskCount, taskCountRate } = answer
      this.medalsData = toImmutable({ client, taskCount, taskCountRate })
      const data = (clientTasks?.data ?? []).map((task) => ({ ...task, key: task.pointSignActivityTaskClientId }))
      return { data, count: clientTasks?.count }
    })
  },

  fetchClientTasks() {
    return this.clientTasks.fetch()
  },

  /**
   * Claims the reward of a task. Reloads the list even after an error: the reward may already have been claimed, for
   * example by a request whose response was lost.
   */
  async drawPoint(pointSignActivityTaskClientId: number) {
    if (await sendToServer('/sign/drawPoint', { pointSignActivityTaskClientId })) {
      message('恭喜完成任务！\nMulbo已经为你充值啦！')
    }
    await this.fetchClientTasks()
  },

  getMedalsData() {
    return this.medalsData
  },
  getClientTasks() {
    return this.clientTasks.get()
  },
})
export type signinAssignModel = InstanceType<typeof signinAssignModel>
