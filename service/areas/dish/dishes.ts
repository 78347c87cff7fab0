import { getSceneUrl } from '../../pictures/pictureUrls'
import { contentTypes, type Dish } from '../../records'
import { createSampleFields } from '../../shared/contentFields'
import { getNewestRecipes, getSampleAuthorIds } from '../../shared/lookup'
import type { State } from '../../state'

const FIRST_ID = 3001

const dishTexts = [
  '第一次做就成功了，方子很稳！',
  '减了一点糖，家里老人也爱吃。',
  '颜值在线，味道更在线。',
  '烤箱温度高了 10 度，边上有点焦，下次再来。',
  '女儿说比蛋糕店的好吃，值了。',
  '第三次交作业，终于满意了。',
  '换了个模具，时间多加了 5 分钟。',
  '下班回来做的，一边做一边吃。',
  '同事以为是买的，哈哈。',
  '组织很细，回弹也好。',
]

/** Numbers of pictures: the first sample post about a recipe has 3, the second one has 1, and so on. */
const dishPictureCounts = [3, 1, 2, 4, 1, 6, 9]

/** Coprime to the number of layouts of every baked good, so that the pictures of a post all have different layouts. */
const SEED_STEP = 5

/** Creates the sample dishes: posts in which members show what they have baked from one of the newest recipes. */
export function createDishes(state: State) {
  const authors = getSampleAuthorIds(state)
  const recipes = getNewestRecipes({ state })
  return recipes.flatMap((recipe, r) =>
    Array.from({ length: 3 + ((r * 5) % 12) }, (_, i): Dish => {
      const contentId = FIRST_ID + r * 15 + i
      // Continue the recipe's own seed, so that its pictures and those of its dishes look different.
      const pictureSeed = recipe.contentId + 1 + i
      const getAuthor = (index: number) => authors[index % authors.length]
      const author = getAuthor(r + i * 5)
      const dish = createSampleFields({
        contentId,
        // The texts praise the recipe, so its author can't have written them.
        clientId: author === recipe.clientId ? getAuthor(r + i * 5 + 7) : author,
        title: recipe.title,
        summary: dishTexts[(r + i * 3) % dishTexts.length],
        picture: recipe.picture,
        pictureSeed,
        // One dish for each recipe before the next round begins, so that feeds look varied.
        hoursAgo: i * recipes.length + r,
      })
      const images = Array.from({ length: dishPictureCounts[i % dishPictureCounts.length] }, (_, p) =>
        getSceneUrl(recipe.picture ?? ['cookie'], pictureSeed + SEED_STEP * p, 750, p % 2 ? 1000 : 750),
      )
      return { ...dish, type: contentTypes.dish, images, recipeId: recipe.contentId }
    }),
  )
}
