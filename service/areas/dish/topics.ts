import type { Answers, Call } from '../../call'
import { scene } from '../../pictures/addresses'
import { allTopics, communities, topicsFor } from '../../shared/communities'
import { publishedRecipes, shuffled } from '../../shared/lookup'
import { has } from '../../shared/marks'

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

/** Members who bake well, in another order each time. */
function experts(call: Call) {
  const members = [...call.state.members.values()].filter(({ isMaster }) => isMaster)
  return shuffled(members)
    .slice(0, call.number('num'))
    .map(({ clientId, name, image }) => ({
      clientId,
      clientName: name,
      clientImage: image,
      recipeNum: publishedRecipes(call).filter((recipe) => recipe.clientId === clientId).length,
      communityName: communities[clientId % communities.length].name,
      isFollow: has(call, 'follow', clientId),
    }))
}

export const topicAnswers: Answers = {
  'GET /community/getByLimit': topics,
  'GET /community/randExpertNum': experts,
}
