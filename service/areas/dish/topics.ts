import type { Answers, Call } from '../../call'
import { scene } from '../../pictures/addresses'
import { allTopics, topicsFor } from '../../shared/communities'
import { tribes } from './tribes'

const [CIRCLE, TRIBE] = [1, 2]

type Circle = (typeof allTopics)[number]

const circleRow = ({ communityId, name, picture }: Circle) => ({
  ...{ communityId, id: 0, type: CIRCLE, name },
  image: scene(picture, communityId, 480, 480),
})

const tribeRows = tribes.map(({ tribeId, title, picture }) => ({
  ...{ communityId: 0, id: tribeId, type: TRIBE, name: title },
  image: scene(picture, tribeId, 480, 480),
}))

export const topicAnswers: Answers = {
  /** The topics that a form offers, or everything there is. */
  'GET /community/getByLimit': (call: Call) => {
    const isShow = call.number('isShow')
    return call.page(
      isShow ? topicsFor(isShow).map(circleRow) : [...allTopics.map(circleRow), ...tribeRows],
      (row) => row,
    )
  },
}
