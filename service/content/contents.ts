import type { Content, Member } from '../records'
import { createArticles } from './articles'
import { createCollections } from './collections'
import { createCourses } from './courses'
import { createDishes } from './dishes'
import { createQuestions } from './questions'
import { createRecipes } from './recipes/recipes'
import { createVideos } from './videos'

/** How many recipes people have already baked and asked about. */
const POPULAR = 60

/** All content by its id. The first member starts with recipe lists alone. */
export function createContents([sampleMember, ...bakers]: Member[]) {
  const authors = bakers.map(({ clientId }) => clientId)
  const experts = bakers.filter(({ isMaster }) => isMaster).map(({ clientId }) => clientId)
  const recipes = createRecipes(authors)
  const popular = recipes.slice(0, POPULAR)
  const contents: Content[] = [
    ...recipes,
    ...createDishes(authors, popular),
    ...createQuestions(authors, popular),
    ...createArticles(authors),
    ...createCourses(experts),
    ...createVideos(experts),
    ...createCollections(authors, recipes, sampleMember.clientId),
  ]
  return new Map(contents.map((content) => [content.contentId, content]))
}
