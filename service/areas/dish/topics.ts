import type { ApiCall, RequestHandlers } from '../../apiCall'
import { getSceneUrl } from '../../pictures/pictureUrls'
import { getPublishedRecipes } from '../../shared/lookup'
import { hasMark } from '../../shared/marks'
import { allTopics, categoryTopics, getSelectableTopics } from '../../shared/topics'
import { tribes } from './tribes'

const [CIRCLE_TYPE, TRIBE_TYPE] = [1, 2]

type Topic = (typeof allTopics)[number]

const toTopicRow = ({ communityId, name, picture }: Topic) => ({
  communityId,
  id: 0,
  type: CIRCLE_TYPE,
  name,
  image: getSceneUrl(picture, communityId, 480, 480),
})

const tribeRows = tribes.map(({ tribeId, title, picture }) => ({
  communityId: 0,
  id: tribeId,
  type: TRIBE_TYPE,
  name: title,
  image: getSceneUrl(picture, tribeId, 480, 480),
}))

function findExpertsToFollow(call: ApiCall) {
  const recipes = getPublishedRecipes(call)
  const strangers = [...call.state.members.values()].filter(
    ({ clientId, isMaster }) => isMaster && clientId !== call.visitor?.clientId && !hasMark(call, 'follow', clientId),
  )
  return strangers.slice(0, call.number('num')).map(({ clientId, name, image }, i) => ({
    clientId,
    clientName: name,
    clientImage: image,
    isFollow: 0,
    recipeNum: recipes.filter((recipe) => recipe.clientId === clientId).length,
    communityName: categoryTopics[i % categoryTopics.length].name,
  }))
}

export const topicHandlers: RequestHandlers = {
  'GET /community/randExpertNum': findExpertsToFollow,
  /**
   * Returns all topics and tribes (groups of users). With `isShow`, returns only the topics that members can choose for
   * a recipe (3) or for a dish, which is a post about a finished bake (4).
   */
  'GET /community/getByLimit': (call: ApiCall) => {
    const isShow = call.number('isShow')
    return call.paginate(
      isShow ? getSelectableTopics(isShow).map(toTopicRow) : [...allTopics.map(toTopicRow), ...tribeRows],
      (row) => row,
    )
  },
}
