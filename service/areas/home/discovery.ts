import type {
  ClassifyItem,
  ClassifyRecommendRow,
  RankingRow,
  VideoCollection,
  VideoDetail,
} from '@/view/pages/home/homeTypes'
import { RankingListTypeEnum } from '@/view/pages/home/rank/leaderboards'
import type { ApiCall, RequestHandlers } from '../../apiCall'
import { getPresetBannerUrl, getTileUrl } from '../../pictures/pictureUrls'
import { contentTypes, type Member, type VideoSeries } from '../../records'
import { type CategoryLeaf, categoryTree } from '../../shared/categories'
import {
  getContents,
  getPublishedRecipes,
  getRequestedContentOfType,
  getSampleAuthorIds,
  shuffle,
} from '../../shared/lookup'
import { hasMark } from '../../shared/marks'
import { getAuthorFields, toContentRow } from '../../shared/rows'
import { getTotalEarnings } from '../../shared/wallet'
import { createPlayerHtml } from './createPlayerHtml'

const toCategoryTile = ({ classifyId, name, picture }: CategoryLeaf) => ({
  classifyId,
  name,
  image: getTileUrl(picture, classifyId),
})

/** Only the categories of the last level have pictures. */
const categoryPageTree = categoryTree.map(
  ({ classifyId, name, list }): ClassifyItem => ({
    classifyId,
    name,
    image: '',
    list: list.map((group) => ({
      classifyId: group.classifyId,
      name: group.name,
      image: '',
      type: 1,
      list: group.list.map((leaf) => ({ ...toCategoryTile(leaf), list: [] })),
    })),
  }),
)

const categoryTiles = categoryTree.flatMap(({ list }) => list.flatMap((group) => group.list.map(toCategoryTile)))

const recommendedCategoryGroups: ClassifyRecommendRow[] = [
  { name: '大家都在做', classifys: categoryTiles.slice(0, 9) },
  {
    name: '专题',
    classifys: [],
    images: [getPresetBannerUrl('bread', 690, 230), getPresetBannerUrl('mooncake', 690, 230)],
  },
  { name: '新手也会', classifys: categoryTiles.slice(12, 18) },
].map(({ name, classifys, images }, g) => ({
  type: images ? 2 : 1,
  classifyRecommendClassifyId: g + 1,
  image: '',
  name,
  classifys,
  images: (images ?? []).map((image, i) => ({
    classifyRecommendClassifyImageId: (g + 1) * 10 + i,
    image,
    link: `/collection/${9005 + i * 3}`,
  })),
}))

const toVideoCollection = (call: ApiCall, { contentId, title, entries }: VideoSeries): VideoCollection => ({
  contentCollectionId: contentId,
  contentId,
  title,
  component: {
    data: getContents(call, contentTypes.video)
      .filter((video) => entries.includes(video.contentId))
      .map((video) => ({
        contentCollectionComponentId: video.contentId,
        childContentId: video.contentId,
        coverTitle: video.title,
        coverImage: video.coverImage,
        visitNum: video.visitNum,
      })),
  },
})

function getVideoDetail(call: ApiCall): VideoDetail {
  const video = getRequestedContentOfType(call, contentTypes.video)
  return {
    contentId: video.contentId,
    coverTitle: video.title,
    coverSummary: video.summary,
    clientName: getAuthorFields(call, video.clientId).clientName,
    length: video.length,
    visitNum: ++video.visitNum,
    // All sample videos play the same file, but have their own covers.
    code: createPlayerHtml('/video1/high.webm', video.coverImage),
  }
}

const { RECIPE_MOON, RECIPE_TOTLE, POINT_MOON, POINT_TOTLE } = RankingListTypeEnum

/**
 * All leaderboards show the same sample members, in different orders. The first two also show four recipes of each
 * member.
 */
function getLeaderboard(call: ApiCall): RankingRow[] {
  const type = call.number('type') || RECIPE_MOON
  const members = getSampleAuthorIds(call.state)
  const rows = members.map((_, index) => {
    const clientId = members[(index * 5 + type) % members.length]
    const member = call.state.members.get(clientId) as Member
    const works = getPublishedRecipes(call).filter((recipe) => recipe.clientId === clientId)
    const points = getTotalEarnings({ state: call.state, member }, 'point')
    // The scores for all time match the members' profiles.
    const scores: Record<number, number> = {
      [RECIPE_MOON]: Math.ceil(works.length / 4),
      [RECIPE_TOTLE]: works.length,
      [POINT_MOON]: Math.ceil(points / 12),
      [POINT_TOTLE]: points,
    }
    return {
      rankingListId: type * 100 + index,
      clientId,
      clientName: member.name,
      clientImage: member.image,
      isFollow: hasMark(call, 'follow', clientId),
      count: scores[type] ?? Math.round(90 / (index + 1)) + 3,
      showData: type <= RECIPE_TOTLE ? works.slice(0, 4).map(({ contentId, image }) => ({ contentId, image })) : [],
    }
  })
  return rows.sort((a, b) => b.count - a.count)
}

/** Handlers for categories, videos, random recipes and leaderboards. */
export const discoveryHandlers: RequestHandlers = {
  'GET /classify/get': () => ({ classify: categoryPageTree }),
  'GET /classify/getRecommend': () => recommendedCategoryGroups,

  'GET /collection/getVideoList': (call) => {
    const { count, data } = call.paginate(getContents(call, contentTypes.videoSeries), (series) =>
      toVideoCollection(call, series),
    )
    return { count, collections: data }
  },
  'GET /video/get': getVideoDetail,
  'GET /video/recommend': (call) => {
    const others = getContents(call, contentTypes.video).filter(
      ({ contentId }) => contentId !== call.number('contentId'),
    )
    return call.paginate(others, (video) => toContentRow(call, video))
  },

  'GET /recipe/getRecipeWithRand': (call) =>
    shuffle(getPublishedRecipes(call))
      .slice(0, 10)
      .map((recipe) => ({ ...toContentRow(call, recipe), step: recipe.step })),
  'GET /client/getRankingList': getLeaderboard,
}
