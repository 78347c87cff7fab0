import type { CourseStep, LearnData } from '../learnTypes'

/** The servers that videos come from. What a step has on one of them alone also plays while the other is chosen. */
export const LearnVideoServer = { ALI: 0, QINIU: 1 } as const
export type VideoServer = (typeof LearnVideoServer)[keyof typeof LearnVideoServer]

/** Where a step has its video, the best definition first: on `QINIU`, on `ALI`. */
const DEFINITIONS = {
  超清: ['videoUrl', 'videoUrl2'],
  高清: ['hDVideoUrl', 'hDVideoUrl2'],
  标清: ['sDVideoUrl', 'sDVideoUrl2'],
} as const
export const LOWEST_DEFINITION = '标清'

/** A definition that a step can be seen in. */
export interface DefinitionOption {
  key: string
  /** The video's address. */
  value: string
}

type VideoField = 'trySeeUrl' | 'trySeeUrl2' | (typeof DEFINITIONS)[keyof typeof DEFINITIONS][number]

function findVideo(step: CourseStep, [first, second]: readonly [VideoField, VideoField], server: VideoServer) {
  const [own, other] = server === LearnVideoServer.ALI ? [second, first] : [first, second]
  return step[own] || step[other] || ''
}

export const getDefinitions = (step: CourseStep, server: VideoServer): DefinitionOption[] =>
  Object.entries(DEFINITIONS)
    .map(([key, fields]) => ({ key, value: findVideo(step, fields, server) }))
    .filter(({ value }) => value)

/** The part of a step that everybody may see; "" when there is none. */
export const getTrial = (step: CourseStep, server: VideoServer) => findVideo(step, ['trySeeUrl', 'trySeeUrl2'], server)

/** Nothing when there is no such step. */
export const getVideoData = (data: LearnData | undefined, classifyCurrent: number, stepCurrent: number) =>
  data?.stepClassify?.[classifyCurrent]?.step?.[stepCurrent]

/** Where those begin who have not bought the course: at the first step that has something for them. */
export function findTrialStep({ stepClassify = [] }: LearnData) {
  for (const [classifyCurrent, { step = [] }] of stepClassify.entries()) {
    const stepCurrent = step.findIndex(({ trySeeUrl, trySeeUrl2 }) => trySeeUrl || trySeeUrl2)
    if (stepCurrent >= 0) return { classifyCurrent, stepCurrent }
  }
  return { classifyCurrent: 0, stepCurrent: 0 }
}
