import type { ClassifyEntry } from '@/view/pages/recipe/recipeTypes'
import type { MainObject } from '../pictures/scenes'

/** Recipe categories in three levels. The categories of the last level have a picture. */
const sampleCategories: Record<string, Record<string, Record<string, MainObject>>> = {
  蛋糕: {
    基础蛋糕: {
      戚风蛋糕: 'chiffon-vanilla',
      瑞士卷: 'roll-matcha',
      纸杯蛋糕: 'cupcake',
      磅蛋糕: 'poundCake-lemon',
      布朗尼: 'brownie',
    },
    奶油蛋糕: { 水果奶油蛋糕: 'cake-vanilla', 生日蛋糕: 'birthday-cake', 裸蛋糕: 'cake-cream' },
    芝士蛋糕: { 巴斯克: 'basque-vanilla', 轻芝士: 'cheesecake' },
    慕斯蛋糕: { 镜面慕斯: 'mousse-berry' },
  },
  面包: {
    吐司: { 奶香吐司: 'bread', 三明治: 'sandwich' },
    欧式面包: { 贝果: 'bagel', 法棍: 'baguette-bread', 碱水面包: 'pretzel', 乡村面包: 'countryLoaf' },
    起酥面包: { 可颂: 'croissant' },
    披萨: { 薄底披萨: 'pizza' },
    甜面包: { 菠萝包: 'pineappleBun', 小餐包: 'bun' },
  },
  点心: {
    饼干: { 曲奇: 'cookie', 黄油饼干: 'butterCookie', 姜饼: 'gingerbread', 马卡龙: 'macaron-berry' },
    派与塔: { 水果塔: 'tart-berry', 水果派: 'pie', 蛋挞: 'eggTart-lemon' },
    松饼: { 厚松饼: 'pancakes', 华夫饼: 'waffle' },
    茶点: { 玛德琳: 'madeleine', 司康: 'scone', 泡芙: 'puff' },
  },
  甜品: {
    冷藏甜品: { 慕斯杯: 'glass-lemon', 布丁: 'custard', 冰淇淋: 'ice-cream', 提拉米苏: 'tiramisu' },
    油炸甜品: { 甜甜圈: 'doughnut' },
    饮品: { 奶茶: 'bubble-tea', 咖啡: 'hot-beverage' },
  },
  中点: {
    月饼: { 广式月饼: 'moon-cake', 冰皮月饼: 'moon-cake-berry' },
    糯米点心: { 团子: 'dango' },
    糖果: { 牛轧糖: 'candy' },
    酥点: { 蛋黄酥: 'yolkPastry' },
  },
}

export interface CategoryLeaf {
  classifyId: number
  name: string
  picture: MainObject
}

/** The category tree with ids, e.g. 2 in the first level, 21 in the second, and 2103 in the third. */
export const categoryTree = Object.entries(sampleCategories).map(([name, groups], i) => ({
  classifyId: i + 1,
  name,
  list: Object.entries(groups).map(([name, leaves], j) => ({
    classifyId: (i + 1) * 10 + j,
    name,
    list: Object.entries(leaves).map(
      ([name, picture], k): CategoryLeaf => ({ classifyId: (i + 1) * 1000 + j * 100 + k, name, picture }),
    ),
  })),
}))

/** Id of the category "其他" ("other") for recipes that don't fit elsewhere. */
const OTHER_CLASSIFY_ID = 10319

const categoryTreePaths = categoryTree.flatMap((first) =>
  first.list.flatMap((second) =>
    second.list.map((third): ClassifyEntry[] =>
      [first, second, third].map(({ classifyId, name }) => ({ classifyId, classifyName: name })),
    ),
  ),
)

const emptyCategory: ClassifyEntry = { classifyId: 0, classifyName: '' }
const otherCategoryPath = [emptyCategory, emptyCategory, { classifyId: OTHER_CLASSIFY_ID, classifyName: '其他' }]

/** Returns the three categories from the top to this third-level category, or an empty list if there is no such id. */
export const getCategoryPath = (classifyId: number) =>
  [...categoryTreePaths, otherCategoryPath].find(([, , third]) => third.classifyId === classifyId) ?? []

/** Like `getCategoryPath`, but expects the names of the three categories, e.g. "点心/饼干/曲奇". */
export const getCategoryPathByNames = (names: string) =>
  categoryTreePaths.find((path) => path.map(({ classifyName }) => classifyName).join('/') === names) ?? []
