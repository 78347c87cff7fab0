/** The circles of the community, each with the first category of the recipes that its tab shows. */
export const communities = [
  { communityId: 31, name: '蛋糕圈', category: '蛋糕' },
  { communityId: 32, name: '面包圈', category: '面包' },
  { communityId: 33, name: '曲奇与派', category: '点心' },
  { communityId: 34, name: '冰凉甜品', category: '甜品' },
  { communityId: 35, name: '中式点心', category: '中点' },
]

/** Topics that only recipes (`isShow` 3) or only dishes (4) can be filed under. */
const specialTopics = [
  { communityId: 41, name: '零失败', isShow: 3 },
  { communityId: 42, name: '少糖少油', isShow: 3 },
  { communityId: 43, name: '今天的早餐', isShow: 4 },
  { communityId: 44, name: '翻车现场', isShow: 4 },
]

export const topicsFor = (isShow: number) => [...communities, ...specialTopics.filter((one) => one.isShow === isShow)]

export const topicName = (communityId: number) =>
  [...communities, ...specialTopics].find((topic) => topic.communityId === communityId)?.name ?? ''
