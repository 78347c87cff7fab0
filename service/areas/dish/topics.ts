import type { Answers, Call } from '../../call'
import { scene } from '../../pictures/addresses'
import { allTopics, communities, topicsFor } from '../../shared/communities'
import { publishedRecipes } from '../../shared/lookup'
import { has } from '../../shared/marks'
import { tribes } from './tribes'

const [CIRCLE, TRIBE] = [1, 2]

type Circle = (typeof allTopics)[number]

const circleRow = ({ communityId, name, picture }: Circle) => ({
  communityId,
  id: 0,
  type: CIRCLE,
  name,
  image: scene(picture, communityId, 480, 480),
})

const tribeRows = tribes.map(({ tribeId, title, picture }) => ({
  communityId: 0,
  id: tribeId,
  type: TRIBE,
  name: title,
  image: scene(picture, tribeId, 480, 480),
}))

/** Experts whom the visitor doesn't follow yet. */
function experts(call: Call) {
  const recipes = publishedRecipes(call)
  const strangers = [...call.state.members.values()].filter(
    ({ clientId, isMaster }) => isMaster && clientId !== call.visitor?.clientId && !has(call, 'follow', clientId),
  )
  return strangers.slice(0, call.number('num')).map(({ clientId, name, image }, i) => ({
    clientId,
    clientName: name,
    clientImage: image,
    isFollow: 0,
    recipeNum: recipes.filter((recipe) => recipe.clientId === clientId).length,
    communityName: communities[i % communities.length].name,
  }))
}

export const topicAnswers: Answers = {
  'GET /community/randExpertNum': experts,
  /** The topics that a form offers, or everything there is. */
  'GET /community/getByLimit': (call: Call) => {
    const isShow = call.number('isShow')
    return call.page(
      isShow ? topicsFor(isShow).map(circleRow) : [...allTopics.map(circleRow), ...tribeRows],
      (row) => row,
    )
  },
}
