import type { Scene } from '../../pictures/scenes'
import { type Collection, contentTypes, type Menu, type Recipe } from '../../records'
import { createSampleFields } from '../../shared/contentFields'
import { getPublishedRecipes, getSampleAuthorIds, TEST_MEMBER_ID } from '../../shared/lookup'
import type { State } from '../../state'

const FIRST_ID = 9001

/** Sample lists of recommended recipes. `categories` are the recipe categories that a list takes its recipes from. */
const sampleCollections: [title: string, summary: string, picture: Scene, categories: string[]][] = [
  [
    '新手第一个月，就做这些',
    '从曲奇到戚风，难度一点点加。',
    ['cookie', 'butter', 'egg'],
    ['曲奇', '戚风蛋糕', '厚松饼'],
  ],
  ['不用烤箱的甜品', '租房党、学生党，有冰箱就行。', ['glass-lemon', 'mango', 'spoon'], ['慕斯杯', '厚松饼']],
  [
    '一周早餐不重样',
    '前一晚准备，早上十分钟。',
    ['pancakes', 'honey-pot', 'hot-beverage'],
    ['厚松饼', '华夫饼', '贝果'],
  ],
  [
    '生日蛋糕灵感集',
    '给爸妈、给孩子、给自己。',
    ['birthday-cake', 'strawberry', 'wrapped-gift'],
    ['水果奶油蛋糕', '巴斯克'],
  ],
  [
    '面包进阶之路',
    '吐司、贝果、欧包、可颂，依次通关。',
    ['bread', 'butter', 'salt'],
    ['奶香吐司', '贝果', '法棍', '可颂'],
  ],
  ['草莓季限定', '错过要再等一年。', ['tart-berry', 'strawberry', 'blossom'], ['水果塔', '水果奶油蛋糕', '慕斯杯']],
  ['下午茶三件套', '一咸两甜，配一壶红茶。', ['roll-matcha', 'teapot', 'cherries'], ['瑞士卷', '水果塔', '碱水面包']],
  ['中秋月饼全攻略', '自己做的，馅可以放两倍。', ['moon-cake', 'egg', 'teapot'], ['广式月饼']],
  ['周末电影夜', '披萨、碱水结、甜甜圈。', ['pizza', 'tomato', 'cheese-wedge'], ['薄底披萨', '碱水面包', '甜甜圈']],
  [
    '芝士控请进',
    '流心的、冻的、烤焦的。',
    ['cheesecake', 'blueberries', 'cheese-wedge'],
    ['巴斯克', '轻芝士', '薄底披萨'],
  ],
  [
    '送人不出错的伴手礼',
    '放三天还好吃，路上不怕颠。',
    ['madeleine', 'wrapped-gift', 'ribbon'],
    ['曲奇', '广式月饼', '纸杯蛋糕'],
  ],
  ['可可与巧克力', '心情不好的时候翻这里。', ['brownie', 'cherries', 'chocolate-bar'], ['瑞士卷', '巴斯克', '曲奇']],
]

const getCategoryRecipeIds = (recipes: Recipe[], categories: string[]) =>
  recipes.filter(({ classify }) => categories.includes(classify[2].classifyName)).map(({ contentId }) => contentId)

export function createCollections(state: State) {
  const authors = getSampleAuthorIds(state)
  const recipes = getPublishedRecipes({ state })
  const shared = sampleCollections.map(
    ([title, summary, picture, categories], i): Collection => ({
      ...createSampleFields({
        contentId: FIRST_ID + i,
        clientId: authors[(i * 7) % authors.length],
        title,
        summary,
        picture,
        hoursAgo: 26 * i,
      }),
      type: contentTypes.collection,
      entries: getCategoryRecipeIds(recipes, categories).slice(0, 12 + i),
    }),
  )
  const own = ['周末早餐', '想做的蛋糕'].map(
    (title, i): Menu => ({
      ...createSampleFields({
        contentId: FIRST_ID + 100 + i,
        clientId: TEST_MEMBER_ID,
        title,
        picture: sampleCollections[i + 2][2],
        hoursAgo: 200 + i,
      }),
      type: contentTypes.menu,
      entries: getCategoryRecipeIds(recipes, sampleCollections[i + 2][3]).slice(0, 4 + i),
    }),
  )
  return [...shared, ...own]
}
