import type { Scene } from '../pictures/scenes'

interface Topic {
  communityId: number
  name: string
  picture: Scene
}

/** Topics about a recipe category. Members can choose them for recipes, and for dishes (posts about finished bakes). */
export const categoryTopics: (Topic & { category: string })[] = [
  { communityId: 31, name: '蛋糕圈', category: '蛋糕', picture: ['cake-berry', 'strawberry'] },
  { communityId: 32, name: '面包圈', category: '面包', picture: ['bread', 'butter'] },
  { communityId: 33, name: '曲奇与派', category: '点心', picture: ['cookie', 'glass-of-milk'] },
  { communityId: 34, name: '冰凉甜品', category: '甜品', picture: ['ice-cream', 'mango'] },
  { communityId: 35, name: '中式点心', category: '中点', picture: ['moon-cake', 'teapot'] },
]

/** Topics that members can choose only for recipes (`isShow` 3) or only for dishes (`isShow` 4). */
const specialTopics: (Topic & { isShow: number })[] = [
  { communityId: 41, name: '零失败', isShow: 3, picture: ['cupcake', 'egg'] },
  { communityId: 42, name: '少糖少油', isShow: 3, picture: ['bagel', 'kiwi-fruit'] },
  { communityId: 43, name: '今天的早餐', isShow: 4, picture: ['pancakes', 'glass-of-milk'] },
  { communityId: 44, name: '翻车现场', isShow: 4, picture: ['countryLoaf-cocoa', 'egg'] },
]

export const allTopics: Topic[] = [...categoryTopics, ...specialTopics]

export const getSelectableTopics = (isShow: number) => [
  ...categoryTopics,
  ...specialTopics.filter((one) => one.isShow === isShow),
]

export const getTopicName = (communityId: number) =>
  allTopics.find((topic) => topic.communityId === communityId)?.name ?? ''
