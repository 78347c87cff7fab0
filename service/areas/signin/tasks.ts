import { type ClientTask, type TaskPage, taskStates } from '@/view/pages/signin/task/taskTypes'
import { type DrawnTask, SignTaskType } from '@/view/shared/signinTypes'
import { type Answers, type Call, Refusal } from '../../call'
import { memberState } from '../../ownState'
import { isNewcomer, kinds } from '../../records'
import { contentsOf } from '../../shared/lookup'
import { type Mark, markedBy } from '../../shared/marks'
import { ownRecord } from '../../shared/rows'
import { earn } from '../../shared/wallet'

type Deeds = (call: Call) => number

interface Task extends Pick<ClientTask, 'title' | 'description' | 'point' | 'link'> {
  /** How often the visitor has done this so far. */
  countDeeds: Deeds
}

const marks =
  (mark: Mark): Deeds =>
  (call) =>
    markedBy(call, mark, call.member.clientId).length

const dishes: Deeds = (call) =>
  contentsOf(call, kinds.dish).filter(({ clientId }) => clientId === call.member.clientId).length

const task = (title: string, description: string, point: number, link: string, countDeeds: Deeds): Task => ({
  title,
  description,
  point,
  link,
  countDeeds,
})

/** The tasks on the wheel, by their kind. */
const tasks: Record<number, Task> = {
  [SignTaskType.reward]: task('打赏食谱', '给喜欢的食谱打赏一次', 30, '/recipe/1003', marks('reward')),
  [SignTaskType.like]: task('点赞食谱', '给喜欢的食谱点一个赞', 10, '/recipe/1001', marks('like')),
  [SignTaskType.follow]: task('关注Tovli', '关注一位做烘焙的朋友', 15, '/recipe/1002', marks('follow')),
  [SignTaskType.share]: task('分享食谱', '把一道食谱分享给朋友', 20, '/recipe/1005', marks('core/share')),
  [SignTaskType.dish]: task('晒作品', '晒一张刚出炉的作品', 50, '/dish/edit', dishes),
}

interface OwnTask {
  id: number
  type: number
  state: number
  /** How often the member had done this when the task was drawn. */
  deedsBefore: number
}

/** At the start there is one in every state but the first. */
const sampleTasks = (): OwnTask[] => [
  { id: 15_003, type: SignTaskType.like, state: taskStates.toClaim, deedsBefore: 0 },
  { id: 15_002, type: SignTaskType.share, state: taskStates.failed, deedsBefore: 0 },
  { id: 15_001, type: SignTaskType.reward, state: taskStates.completed, deedsBefore: 0 },
]

/** The latest first. */
const ownTasks = memberState((member) => (isNewcomer(member) ? [] : sampleTasks()))

/** The visitor's tasks. Those that have been done since they were drawn can be claimed. */
function tasksOf(call: Call) {
  for (const own of ownTasks(call)) {
    const isDone = tasks[own.type].countDeeds(call) > own.deedsBefore
    if (own.state === taskStates.toDo && isDone) own.state = taskStates.toClaim
  }
  return ownTasks(call)
}

const isOpen = ({ state }: OwnTask) => state === taskStates.toDo || state === taskStates.toClaim

export const openTasks = (call: Call) => tasksOf(call).filter(isOpen)

export function drawTask(call: Call, type: number): DrawnTask {
  const { title, point, link, countDeeds } = tasks[type]
  ownTasks(call).unshift({ id: call.state.nextId++, type, state: taskStates.toDo, deedsBefore: countDeeds(call) })
  return { type, title, point, link }
}

function taskRow({ id, type, state }: OwnTask): ClientTask {
  const { countDeeds, ...words } = tasks[type]
  return { ...words, pointSignActivityTaskClientId: id, taskType: type, state }
}

export const taskAnswers: Answers = {
  'GET /sign/getClientTask': (call): TaskPage & { medals: [] } => {
    const taskCount = tasksOf(call).filter(({ state }) => state === taskStates.completed).length
    return {
      clientTasks: call.page(tasksOf(call), taskRow),
      medals: [],
      taskCount,
      taskCountRate: taskCount ? '52%' : '0%',
      client: ownRecord(call.state, call.member),
    }
  },

  'POST /sign/drawPoint': (call) => {
    const own = tasksOf(call).find(({ id }) => id === call.number('pointSignActivityTaskClientId'))
    if (own?.state !== taskStates.toClaim) throw new Refusal('任务还没完成或已经领取过了')
    own.state = taskStates.completed
    const { title, point } = tasks[own.type]
    earn(call, 'point', point, `完成任务：${title}`)
  },
}
