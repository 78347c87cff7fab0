/** The circles of the community, each with the first category of the recipes that its tab shows. */
export const communities = [
  { communityId: 31, name: '蛋糕圈', category: '蛋糕' },
  { communityId: 32, name: '面包圈', category: '面包' },
  { communityId: 33, name: '曲奇与派', category: '点心' },
  { communityId: 34, name: '冰凉甜品', category: '甜品' },
  { communityId: 35, name: '中式点心', category: '中点' },
]
