import { type ClientTask, type TaskListResponse, taskStates } from '@/view/pages/signin/task/taskTypes'
import { SignTaskType, type WheelDrawResult } from '@/view/shared/signinTypes'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { contentTypes, isNewMember } from '../../records'
import { getContents } from '../../shared/lookup'
import { getMarkedIds, type MarkType } from '../../shared/marks'
import { toOwnProfile } from '../../shared/rows'
import { earn } from '../../shared/wallet'
import { createMemberStateGetter } from '../../stateGetters'

type CountFunction = (call: ApiCall) => number

interface Task extends Pick<ClientTask, 'title' | 'description' | 'point' | 'link'> {
  /** Returns how often the member has done what the task asks for, e.g. how many recipes they have liked. */
  countActions: CountFunction
}

const createOwnMarkCounter =
  (mark: MarkType): CountFunction =>
  (call) =>
    getMarkedIds(call, mark, call.member.clientId).length

const countDishes: CountFunction = (call) =>
  getContents(call, contentTypes.dish).filter(({ clientId }) => clientId === call.member.clientId).length

const createTask = (
  title: string,
  description: string,
  point: number,
  link: string,
  countActions: CountFunction,
): Task => ({
  title,
  description,
  point,
  link,
  countActions: countActions,
})

/** The tasks that can be drawn on the lucky wheel, by `SignTaskType`. */
const tasksByType: Record<number, Task> = {
  [SignTaskType.reward]: createTask(
    '打赏食谱',
    '给喜欢的食谱打赏一次',
    30,
    '/recipe/1003',
    createOwnMarkCounter('reward'),
  ),
  [SignTaskType.like]: createTask('点赞食谱', '给喜欢的食谱点一个赞', 10, '/recipe/1001', createOwnMarkCounter('like')),
  [SignTaskType.follow]: createTask(
    '关注Tovli',
    '关注一位做烘焙的朋友',
    15,
    '/recipe/1002',
    createOwnMarkCounter('follow'),
  ),
  [SignTaskType.share]: createTask(
    '分享食谱',
    '把一道食谱分享给朋友',
    20,
    '/recipe/1005',
    createOwnMarkCounter('core/share'),
  ),
  [SignTaskType.dish]: createTask('晒作品', '晒一张刚出炉的作品', 50, '/dish/edit', countDishes),
}

interface MemberTask {
  id: number
  type: number
  state: number
  /** Result of the task's `countActions` when the member got the task. One more action completes the task. */
  actionCountBefore: number
}

/** One sample task in each state except "failed". */
const createSampleTasks = (): MemberTask[] => [
  { id: 15_003, type: SignTaskType.like, state: taskStates.toClaim, actionCountBefore: 0 },
  { id: 15_002, type: SignTaskType.share, state: taskStates.toDo, actionCountBefore: 0 },
  { id: 15_001, type: SignTaskType.reward, state: taskStates.completed, actionCountBefore: 0 },
]

/** A member's tasks, newest first. */
const getStoredTasks = createMemberStateGetter((member) => (isNewMember(member) ? [] : createSampleTasks()))

/** Also updates the state of tasks that the member has done since the last call. */
function getTasks(call: ApiCall) {
  for (const own of getStoredTasks(call)) {
    const isDone = tasksByType[own.type].countActions(call) > own.actionCountBefore
    if (own.state === taskStates.toDo && isDone) own.state = taskStates.toClaim
  }
  return getStoredTasks(call)
}

const isOpen = ({ state }: MemberTask) => state === taskStates.toDo || state === taskStates.toClaim

export const getOpenTasks = (call: ApiCall) => getTasks(call).filter(isOpen)

export function drawTask(call: ApiCall, type: number): WheelDrawResult {
  const { title, point, link, countActions } = tasksByType[type]
  getStoredTasks(call).unshift({
    id: call.state.nextId++,
    type,
    state: taskStates.toDo,
    actionCountBefore: countActions(call),
  })
  return { type, title, point, link }
}

function toTaskRow({ id, type, state }: MemberTask): ClientTask {
  const { countActions, ...words } = tasksByType[type]
  return { ...words, pointSignActivityTaskClientId: id, taskType: type, state }
}

export const taskHandlers: RequestHandlers = {
  'GET /sign/getClientTask': (call): TaskListResponse & { medals: [] } => {
    const taskCount = getTasks(call).filter(({ state }) => state === taskStates.completed).length
    return {
      clientTasks: call.paginate(getTasks(call), toTaskRow),
      medals: [],
      taskCount,
      taskCountRate: taskCount ? '52%' : '0%',
      client: toOwnProfile(call.state, call.member),
    }
  },

  'POST /sign/drawPoint': (call) => {
    const own = getTasks(call).find(({ id }) => id === call.number('pointSignActivityTaskClientId'))
    if (own?.state !== taskStates.toClaim) throw new RequestError('任务还没完成或已经领取过了')
    own.state = taskStates.completed
    const { title, point } = tasksByType[own.type]
    earn(call, 'point', point, `完成任务：${title}`)
  },
}
