import type {
  ClassifyItem,
  ClassifyRecommendRow,
  RankingRow,
  VideoCollection,
  VideoDetail,
} from '@/view/pages/home/homeTypes'
import type { Answers, Call } from '../../call'
import { poster, tile } from '../../pictures/addresses'
import { kinds, type Video, type VideoSeries } from '../../records'
import { type ClassifyLeaf, classifyTree } from '../../shared/classify'
import { bakersIn, contentOfKindAt, contentsOf, publishedRecipes, shuffled } from '../../shared/lookup'
import { has } from '../../shared/marks'
import { authorOf, contentRow } from '../../shared/rows'

const toTile = ({ classifyId, name, picture }: ClassifyLeaf) => ({ classifyId, name, image: tile(picture, classifyId) })

/** The category browser: only the last level has pictures. */
const browseTree = classifyTree.map(
  ({ classifyId, name, list }): ClassifyItem => ({
    classifyId,
    name,
    image: '',
    list: list.map((group) => ({
      classifyId: group.classifyId,
      name: group.name,
      image: '',
      type: 1,
      list: group.list.map((leaf) => ({ ...toTile(leaf), list: [] })),
    })),
  }),
)

const tiles = classifyTree.flatMap(({ list }) => list.flatMap((group) => group.list.map(toTile)))

const recommendedGroups: ClassifyRecommendRow[] = [
  { name: '大家都在做', classifys: tiles.slice(0, 9) },
  { name: '专题', classifys: [], images: [poster('bread', 690, 230), poster('mooncake', 690, 230)] },
  { name: '新手也会', classifys: tiles.slice(12, 18) },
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

const videoCollection = (call: Call, { contentId, title, entries }: VideoSeries): VideoCollection => ({
  contentCollectionId: contentId,
  contentId,
  title,
  component: {
    data: contentsOf(call, kinds.video)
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

/** All videos are the same film; each has its own cover. */
const player = ({ coverImage }: Video) => `<style>
  body { margin: 0; background: #000 }
  video { display: block; width: 100vw; height: 100vh }
  </style><video src="/video1/high.webm" poster="${coverImage}" controls playsinline></video>`

function videoDetail(call: Call): VideoDetail {
  const video = contentOfKindAt(call, kinds.video)
  return {
    contentId: video.contentId,
    coverTitle: video.title,
    coverSummary: video.summary,
    clientName: authorOf(call, video.clientId).clientName,
    length: video.length,
    visitNum: ++video.visitNum,
    code: player(video),
  }
}

/** The boards show the same members in another order each, with three of their recipes on the first. */
function rankingList(call: Call): RankingRow[] {
  const type = call.number('type') || 1
  const members = bakersIn(call.state)
  return members.map((_, index) => {
    const clientId = members[(index * 5 + type) % members.length]
    const { clientName, clientImage } = authorOf(call, clientId)
    const works = publishedRecipes(call).filter((recipe) => recipe.clientId === clientId)
    return {
      rankingListId: type * 100 + index,
      clientId,
      clientName,
      clientImage,
      isFollow: has(call, 'follow', clientId),
      count: Math.round((type % 2 ? 90 : 900) / (index + 1)) + 3,
      showData: type <= 2 ? works.slice(0, 3).map(({ contentId, image }) => ({ contentId, image })) : [],
    }
  })
}

/** The pages on which people look around. */
export const discoveryAnswers: Answers = {
  'GET /classify/get': () => ({ classify: browseTree }),
  'GET /classify/getRecommend': () => recommendedGroups,

  'GET /collection/getVideoList': (call) => {
    const { count, data } = call.page(contentsOf(call, kinds.videoSeries), (series) => videoCollection(call, series))
    return { count, collections: data }
  },
  'GET /video/get': videoDetail,
  'GET /video/recommend': (call) => {
    const others = contentsOf(call, kinds.video).filter(({ contentId }) => contentId !== call.number('contentId'))
    return call.page(others, (video) => contentRow(call, video))
  },

  'GET /recipe/getRecipeWithRand': (call) =>
    shuffled(publishedRecipes(call))
      .slice(0, 10)
      .map((recipe) => ({ ...contentRow(call, recipe), step: recipe.step })),
  'GET /client/getRankingList': rankingList,
}
