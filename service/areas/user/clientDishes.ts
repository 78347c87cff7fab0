import { type Dish, kinds } from '../../records'
import { bakersIn, publishedRecipes } from '../../shared/lookup'
import { post } from '../../shared/post'
import type { State } from '../../state'

const FIRST_ID = 14_101
const NUMBER = 110
const DAY = 24

const words = ['翻出去年的照片，手艺真的长进了。', '那天下雨，正好在家烤点心。', '生日那天做的，大家抢着吃。']

/** What the bakers made in the months before: a dish every few weeks for each of them. */
export function createOldDishes(state: State) {
  const authors = bakersIn(state)
  const recipes = publishedRecipes({ state }).reverse().slice(0, NUMBER)
  return recipes.map((recipe, i): Dish => {
    const dish = post({
      contentId: FIRST_ID + i,
      clientId: authors[i % authors.length],
      title: recipe.title,
      summary: words[i % words.length],
      picture: recipe.picture,
      hours: (15 + i * 4) * DAY,
    })
    return { ...dish, type: kinds.dish, recipeId: recipe.contentId }
  })
}
