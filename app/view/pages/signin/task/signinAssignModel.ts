import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { type PageChunk, PageHelper } from '@/core/list/PageHelper'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import type { ClientTask, TaskPage, TaskSummary } from './taskTypes'

type TaskRow = ClientTask & { key: number }

export const signinAssignModel = Models.createClass({
  clientTasks: slot<PageHelper<TaskRow>>(),
  medalsData: rec({ taskCount: 0, taskCountRate: '' }) as Immutable<TaskSummary>,

  initialize() {
    this.clientTasks = new PageHelper(this, '/sign/getClientTask', (answer: TaskPage): PageChunk<TaskRow> => {
      const { clientTasks, client, taskCount, taskCountRate } = answer
      this.medalsData = toImmutable({ client, taskCount, taskCountRate })
      const data = (clientTasks.data ?? []).map((task) => ({ ...task, key: task.pointSignActivityTaskClientId }))
      return { data, count: clientTasks.count }
    })
  },

  fetchClientTasks() {
    return this.clientTasks.fetch()
  },

  /** Claims what a task pays. It may be claimed already, or by a request whose answer was lost: the list then shows it. */
  async drawPoint(pointSignActivityTaskClientId: number) {
    if (await tell('/sign/drawPoint', { pointSignActivityTaskClientId })) {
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
