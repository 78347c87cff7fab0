import { answerCache } from '@/core/util/answerCache'

const KEY = 'pqo_user_config_data_key'

interface UserConfiguration {
  /** 1 a beginner, 2 not. */
  isNewbie: number
}

let configuration: UserConfiguration = { isNewbie: 1 }

const restored = answerCache.get<UserConfiguration>(KEY).then((stored) => {
  configuration = { ...configuration, ...stored }
})

/** What the service has last told about the user: the home page asks for it. */
export const userConfiguration = {
  /** Settles once the one of the last start is there. */
  restored,
  get: () => configuration,
  set(next: UserConfiguration) {
    configuration = next
    answerCache.set(KEY, next)
  },
}
