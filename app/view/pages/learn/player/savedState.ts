import { storedJson } from '@/core/util/storedJson'

/** What happens at a step's end: the next one begins, nothing, or it begins again. */
export const LearnPlayType = { STEP_LOOP: 0, SINGLE: 1, SINGLE_LOOP: 2 } as const
/** Their names by their numbers. */
export const playTypeNames = ['步骤连播', '单步播放', '单步循环']

/** How the user likes to watch, in all courses. */
export interface LearnGlobalState {
  definition: string
  playType: number
}

/** How far a user is in a course. */
export interface LearnContentState {
  /** Where the step's video goes on, in milliseconds. */
  initialTime: number
  /** The places of the group, and of the step in it. */
  classifyCurrent: number
  stepCurrent: number
  /** The user has read what other amounts may mean. */
  materialTipHasShown: boolean
}

const GLOBAL_KEY = 'pqo_learn_global_state_key'
/** Without a user it is the key of former releases, which knew one place for the whole phone. */
const contentKey = (contentId: string, clientId?: number) =>
  ['pqo_learn_content', contentId, clientId].filter(Boolean).join('_')

const atBeginning: LearnContentState = {
  initialTime: 0,
  classifyCurrent: 0,
  stepCurrent: 0,
  materialTipHasShown: false,
}

export async function loadGlobalState(): Promise<LearnGlobalState> {
  const { definition, playType } = (await storedJson.get<Partial<LearnGlobalState>>(GLOBAL_KEY)) ?? {}
  return { definition: definition || '高清', playType: playType || LearnPlayType.STEP_LOOP }
}

export const saveGlobalState = ({ definition, playType }: LearnGlobalState) =>
  storedJson.set(GLOBAL_KEY, { definition, playType })

export const loadState = async (contentId: string, clientId: number): Promise<LearnContentState> => ({
  ...atBeginning,
  ...((await storedJson.get<Partial<LearnContentState>>(contentKey(contentId, clientId))) ??
    (await storedJson.get<Partial<LearnContentState>>(contentKey(contentId)))),
})

export const saveState = (contentId: string, clientId: number, state: LearnContentState) =>
  storedJson.set(contentKey(contentId, clientId), state)
