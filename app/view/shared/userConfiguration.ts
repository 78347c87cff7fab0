import { answerCache } from '@/core/util/answerCache'

const KEY = 'pqo_user_config_data_key'
const NO_NEWBIE = 2

interface UserConfiguration {
  /** 1 a beginner, 2 not. */
  isNewbie: number
}

let configuration: UserConfiguration = { isNewbie: 1 }

let setKnown = () => {}
const known = new Promise<void>((resolve) => {
  setKnown = resolve
})
const restored = answerCache.get<UserConfiguration>(KEY).then((stored) => {
  configuration = { ...configuration, ...stored }
  if (stored) setKnown()
})

/** What the service has last told about the user: the home page asks for it. */
export const userConfiguration = {
  /** Settles once the one of the last start is there. */
  restored,
  /** Settles once the service has told anything, now or at the last start. */
  known,
  /** Who is unknown counts as a beginner. */
  isNewbie: () => configuration.isNewbie !== NO_NEWBIE,
  set(next: UserConfiguration) {
    configuration = next
    setKnown()
    answerCache.set(KEY, next)
  },
}
