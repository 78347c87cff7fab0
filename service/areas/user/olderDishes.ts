import { contentTypes, type Dish } from '../../records'
import { createSampleFields } from '../../shared/contentFields'
import { getPublishedRecipes, getSampleAuthorIds } from '../../shared/lookup'
import type { State } from '../../state'

const FIRST_ID = 14_101
const DISH_COUNT = 110
const HOURS_PER_DAY = 24

const dishTexts = ['翻出去年的照片，手艺真的长进了。', '那天下雨，正好在家烤点心。', '生日那天做的，大家抢着吃。']

/** Creates older posts about finished bakes, so that the timelines on members' profiles go back several months. */
export function createOlderDishes(state: State) {
  const authors = getSampleAuthorIds(state)
  const recipes = getPublishedRecipes({ state }).reverse().slice(0, DISH_COUNT)
  return recipes.map((recipe, i): Dish => {
    const dish = createSampleFields({
      contentId: FIRST_ID + i,
      clientId: authors[i % authors.length],
      title: recipe.title,
      summary: dishTexts[i % dishTexts.length],
      picture: recipe.picture,
      // Near the recipe's own seed, so that the pictures look different.
      pictureSeed: recipe.contentId + 6,
      hoursAgo: (15 + i * 4) * HOURS_PER_DAY,
    })
    return { ...dish, type: contentTypes.dish, recipeId: recipe.contentId }
  })
}
