import type { Answers, Call } from '../../call'
import { scene } from '../../pictures/addresses'
import { allTopics, topicsFor } from '../../shared/communities'

const CIRCLE = 1

/** The topics that a form offers, or all of them. */
function topics(call: Call) {
  const isShow = call.number('isShow')
  return call.page(isShow ? topicsFor(isShow) : allTopics, ({ communityId, name, picture }) => ({
    communityId,
    id: 0,
    type: CIRCLE,
    name,
    image: scene(picture, communityId, 480, 480),
  }))
}

export const topicAnswers: Answers = {
  'GET /community/getByLimit': topics,
}
