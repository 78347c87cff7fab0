import { jsonStorage } from '@/core/util/jsonStorage'

/** What happens when the video of a step ends: play the next step, stop, or repeat the step. */
export const LearnPlayType = { STEP_LOOP: 0, SINGLE: 1, SINGLE_LOOP: 2 } as const
/** Labels of the play types. Their indexes are the values of `LearnPlayType`. */
export const playTypeNames = ['步骤连播', '单步播放', '单步循环']

/** The user's playback settings, which apply to all courses. */
export interface LearnGlobalState {
  definition: string
  playType: number
}

/** The user's progress in a course. */
export interface LearnContentState {
  /** Position in the video of the current step, in ms. */
  initialTime: number
  /** Index of the current group of steps, and index of the current step in that group. */
  classifyCurrent: number
  stepCurrent: number
  /** Whether the user has seen the tip that changed amounts may need a different baking time or temperature. */
  materialTipHasShown: boolean
}

const SETTINGS_KEY = 'pqo_learn_global_state_key'
/**
 * Returns the storage key for a user's progress in a course. Without a user id, that's the key of older app versions,
 * which stored one progress for all users of the phone.
 */
const getProgressKey = (contentId: string, clientId?: number) =>
  ['pqo_learn_content', contentId, clientId].filter(Boolean).join('_')

const INITIAL_PROGRESS: LearnContentState = {
  initialTime: 0,
  classifyCurrent: 0,
  stepCurrent: 0,
  materialTipHasShown: false,
}

export async function loadGlobalState(): Promise<LearnGlobalState> {
  const { definition, playType } = (await jsonStorage.get<Partial<LearnGlobalState>>(SETTINGS_KEY)) ?? {}
  return { definition: definition || '高清', playType: playType || LearnPlayType.STEP_LOOP }
}

export const saveGlobalState = ({ definition, playType }: LearnGlobalState) =>
  jsonStorage.set(SETTINGS_KEY, { definition, playType })

export const loadState = async (contentId: string, clientId: number): Promise<LearnContentState> => ({
  ...INITIAL_PROGRESS,
  ...((await jsonStorage.get<Partial<LearnContentState>>(getProgressKey(contentId, clientId))) ??
    (await jsonStorage.get<Partial<LearnContentState>>(getProgressKey(contentId)))),
})

export const saveState = (contentId: string, clientId: number, state: LearnContentState) =>
  jsonStorage.set(getProgressKey(contentId, clientId), state)
