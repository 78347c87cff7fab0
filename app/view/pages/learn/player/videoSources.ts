import type { CourseStep, LearnData } from '../learnTypes'

/**
 * The two servers that host the videos. If the selected server doesn't have a video, it's played from the other one.
 */
export const LearnVideoServer = { ALI: 0, QINIU: 1 } as const
export type VideoServer = (typeof LearnVideoServer)[keyof typeof LearnVideoServer]

/**
 * The fields of a step that contain the video URLs, by definition (video quality), the best first. In each pair, the
 * first field is for the server `QINIU`, the second for `ALI`.
 */
const VIDEO_FIELDS = {
  超清: ['videoUrl', 'videoUrl2'],
  高清: ['hDVideoUrl', 'hDVideoUrl2'],
  标清: ['sDVideoUrl', 'sDVideoUrl2'],
} as const
export const LOWEST_DEFINITION = '标清'

/** A definition (video quality) in which the video of a step is available. */
export interface DefinitionOption {
  key: string
  /** URL of the video. */
  value: string
}

type VideoField = 'trySeeUrl' | 'trySeeUrl2' | (typeof VIDEO_FIELDS)[keyof typeof VIDEO_FIELDS][number]

function findVideoUrl(step: CourseStep, [first, second]: readonly [VideoField, VideoField], server: VideoServer) {
  const [own, other] = server === LearnVideoServer.ALI ? [second, first] : [first, second]
  return step[own] || step[other] || ''
}

export const getDefinitions = (step: CourseStep, server: VideoServer): DefinitionOption[] =>
  Object.entries(VIDEO_FIELDS)
    .map(([key, fields]) => ({ key, value: findVideoUrl(step, fields, server) }))
    .filter(({ value }) => value)

export const getTrialUrl = (step: CourseStep, server: VideoServer) =>
  findVideoUrl(step, ['trySeeUrl', 'trySeeUrl2'], server)

/** Despite its name, returns a whole step, not only its video. */
export const getVideoData = (data: LearnData | undefined, classifyCurrent: number, stepCurrent: number) =>
  data?.stepClassify?.[classifyCurrent]?.step?.[stepCurrent]

/** Returns the position of the first step with a free preview. Users who don't own the course start with this step. */
export function findFirstTrialPosition({ stepClassify = [] }: LearnData) {
  for (const [classifyCurrent, { step = [] }] of stepClassify.entries()) {
    const stepCurrent = step.findIndex(({ trySeeUrl, trySeeUrl2 }) => trySeeUrl || trySeeUrl2)
    if (stepCurrent >= 0) return { classifyCurrent, stepCurrent }
  }
  return { classifyCurrent: 0, stepCurrent: 0 }
}
