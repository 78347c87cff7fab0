import { createModel } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { userState } from '@/core/session/userState'
import { message } from '@/core/util/message'
import { storage } from '@/platform/storage'
import { mockServer, Rejection } from '@/testing/mockServer'
import type { CourseStep, LearnData } from '../learnTypes'
import { playerModel } from './playerModel'

jest.mock('@/core/util/message')

const step = (educationCourseStepId: number, videos: Partial<CourseStep>) =>
  ({ educationCourseStepId, title: `第${educationCourseStepId}步`, ...videos }) as CourseStep
const stepClassify = [
  { educationCourseStepClassifyId: 1, title: '准备', step: [step(1, { hDVideoUrl: 'q1h', hDVideoUrl2: 'a1h' })] },
  {
    educationCourseStepClassifyId: 2,
    title: '制作',
    step: [
      step(2, { videoUrl2: 'a2', hDVideoUrl: 'q2h', hDVideoUrl2: 'a2h', sDVideoUrl: 'q2s', trySeeUrl: 'try2' }),
      step(3, { videoUrl: 'q3', sDVideoUrl: 'q3s', sDVideoUrl2: 'a3s' }),
    ],
  },
]

const courses: Record<string, Partial<LearnData>> = {}
/** Id of the user who is logged in according to the server; 0 if the session has expired. */
let sessionClientId = 0
mockServer({
  '/login/islogin': () => ({ clientId: sessionClientId }),
  '/v2/education/getStartClass': ({ educationCourseId }: { educationCourseId: string }) => courses[educationCourseId],
  '/education/getCourse': new Rejection('课程不存在'),
})

async function open(address = '/learn?contentId=5') {
  const player = createModel(playerModel, { __url: address, __update: jest.fn() })
  player.isOnTop = player.learn.isOnTop = () => true
  await player.open()
  return player
}
type Player = Awaited<ReturnType<typeof open>>
const logIn = (clientId: number) => {
  sessionClientId = clientId
  new loginClientModel().set({ clientId })
}
const stored = async () => JSON.parse((await storage.getItem('pqo_learn_content_5_11')) ?? '{}')
/** Reports a playback position to the model, by default for the current video. */
const follow = (player: Player, currentTime: number, videoId = player.getVideo().videoId, duration = 60_000) =>
  player.followTime(videoId, { currentTime, duration })

beforeEach(async () => {
  jest.useFakeTimers()
  userState.applyEvent('login', { clientId: 5 })
  userState.applyEvent('logout')
  logIn(11)
  await storage.clear()
  courses[5] = { stepClassify, courseClient: { isApply: 1 } }
})
afterEach(() => jest.useRealTimers())

test('owners continue where they left off, other users start with the first free preview', async () => {
  const first = await open()
  first.setStepCurrent(1, 1)
  follow(first, 4000)
  first.changeDefinition('标清')
  follow(first, 5000)
  first.close()
  const next = await open()
  expect(next).toMatchObject({ classifyCurrent: 1, stepCurrent: 1, initialTime: 5000 })
  expect(next.getVideo().uri).toBe('a3s')

  courses[5] = { stepClassify, courseClient: { isApply: 0 } }
  const guest = await open()
  expect(guest).toMatchObject({ classifyCurrent: 1, stepCurrent: 0, initialTime: 0 })
  expect(guest.getVideo().uri).toBe('try2')
  guest.setStepCurrent(1, 1)
  expect(message).toHaveBeenCalledWith('购买后可学习完整内容')
  expect(guest.stepCurrent).toBe(0)
})

test('saves the progress of each user separately, and restores progress saved by older app versions', async () => {
  await storage.setItem('pqo_learn_content_5', '{"classifyCurrent":1,"stepCurrent":1}')
  const first = await open()
  expect(first.stepCurrent).toBe(1)
  first.setStepCurrent(0, 0)
  logIn(12)
  const second = await open()
  second.setStepCurrent(0, 1)
  logIn(11)
  expect(await open()).toMatchObject({ classifyCurrent: 0, stepCurrent: 0 })
})

test('asks owners to log in again if their session has expired, and keeps their progress', async () => {
  const navigate = jest.spyOn(page, 'navigate').mockResolvedValue(undefined)
  const first = await open()
  first.setStepCurrent(1, 1)
  first.close()
  // After the session has expired, the server responds as if the user were a guest, who owns no course.
  sessionClientId = 0
  courses[5] = { stepClassify, courseClient: { isApply: 0 } }
  const player = await open()
  player.close()
  expect(await stored()).toMatchObject({ classifyCurrent: 1, stepCurrent: 1 })
  expect(player.isOpen).toBe(false)
  expect(navigate).toHaveBeenCalledWith('login')
})

test('starts with the first step if the saved step no longer exists or the stored data is invalid', async () => {
  await storage.setItem('pqo_learn_content_5', '{"classifyCurrent":7,"stepCurrent":3,"initialTime":9000}')
  expect(await open()).toMatchObject({ classifyCurrent: 0, stepCurrent: 0, initialTime: 0 })
  await storage.setItem('pqo_learn_content_5', 'no JSON')
  expect(await open()).toMatchObject({ isOpen: true, stepCurrent: 0 })
})

test('saves the position of the current video every ten seconds, and ignores the previous video', async () => {
  const player = await open()
  const { videoId } = player.getVideo()
  follow(player, 9000)
  expect(await stored()).toEqual({})
  follow(player, 11_000)
  expect(await stored()).toMatchObject({ initialTime: 11_000 })
  player.setStepCurrent(0, 1)
  follow(player, 12_000, videoId)
  follow(player, 13_000, undefined, 0)
  expect(player.initialTime).toBe(0)
  expect(await stored()).toMatchObject({ classifyCurrent: 1, initialTime: 0 })
})

test('plays the next step, stops or repeats the step when its video ends, depending on the play type', async () => {
  const player = await open()
  player.setStepCurrent(0, 1)
  for (const _ of ['first time', 'second time']) {
    expect(player.handleStepEnd()).toBe(false)
    expect(player.stepCurrent).toBe(1)
    player.handleStepEnd()
    expect(player).toMatchObject({ classifyCurrent: 1, stepCurrent: 1 })
    player.setStepCurrent(0, 1)
  }
  player.changePlayType(1)
  expect(player.handleStepEnd()).toBe(false)
  player.changePlayType(2)
  expect(player.handleStepEnd()).toBe(true)
  expect(player.stepCurrent).toBe(0)
  expect((await open()).playType).toBe(2)
})

test('offers the lowest definition when a video does not load, then the other server', async () => {
  const player = await open()
  player.setStepCurrent(0, 1)
  const wait = () => {
    jest.advanceTimersByTime(6000)
    return player.showDefinitionType
  }
  player.followState('play')
  expect(wait()).toBe(0)
  player.followState('prepare')
  follow(player, 7000)
  expect(wait()).toBe(1)
  player.acceptOffer()
  expect([player.getVideo().uri, player.initialTime, player.showDefinitionType]).toEqual(['q2s', 7000, 0])
  expect(wait()).toBe(2)
  player.acceptOffer()
  expect(wait()).toBe(0)
  expect([player.server, (await open()).server]).toEqual([1, 1])
  player.changeServer()
})

test('treats fields that are null like missing ones', async () => {
  const empty = { educationCourseStepClassifyId: 1, title: null, step: null }
  courses[5] = { stepClassify: [empty, stepClassify[1]], courseClient: null } as unknown as LearnData
  expect(await open()).toMatchObject({ isOpen: true, classifyCurrent: 1 })
  courses[5] = { title: '戚风课', stepClassify: null } as unknown as LearnData
  expect(await open()).toMatchObject({ isOpen: true, classifyCurrent: 0 })
})

test('if the series fails to load, the page opens only for users who own the course', async () => {
  const address = '/learn?contentId=5&seriesContentId=404'
  expect((await open(address)).isOpen).toBe(true)
  courses[5] = { stepClassify, courseClient: { isApply: 0 } }
  const player = await open(address)
  expect([player.isOpen, player.learn.hasFailed]).toEqual([false, true])
})
