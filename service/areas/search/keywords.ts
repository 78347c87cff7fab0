import type { KeywordHistory } from '@/view/pages/search/Keywords'
import type { Answers, Call } from '../../call'
import { ownState } from '../../ownState'
import { keywordOf } from '../../shared/keyword'

/** What is searched for: each kind has keywords of its own. */
type Kind = 'recipe' | 'course' | 'goods'

const popular: Record<Kind, string[]> = {
  recipe: ['戚风蛋糕', '抹茶', '巴斯克', '可颂', '草莓', '早餐', '广式月饼', '贝果'],
  course: ['戚风', '裱花', '面包', '月饼', '披萨'],
  goods: ['模具', '黄油', '烤箱', '裱花嘴', '面粉'],
}

interface Search {
  kind: Kind
  clientId: number
  keyword: string
}

const LENGTH = 8

const searches = ownState((): Search[] => [])

/** All guests share one history. */
const isOwn =
  ({ visitor }: Call, kind: Kind) =>
  (search: Search) =>
    search.kind === kind && search.clientId === (visitor?.clientId ?? 0)

/** Puts the keyword in front of the visitor's history. Further pages of the same search change nothing. */
export function remember(call: Call, kind: Kind) {
  const keyword = keywordOf(call).trim()
  if (!keyword || call.number('pageIndex')) return
  forget(call, (search) => isOwn(call, kind)(search) && search.keyword === keyword)
  searches(call).unshift({ kind, clientId: call.visitor?.clientId ?? 0, keyword })
}

function forget(call: Call, isGone: (search: Search) => boolean) {
  const all = searches(call)
  all.splice(0, all.length, ...all.filter((search) => !isGone(search)))
}

const history =
  (kind: Kind) =>
  (call: Call): KeywordHistory => ({
    lastestSearch: searches(call)
      .filter(isOwn(call, kind))
      .slice(0, LENGTH)
      .map(({ keyword }) => ({ keyword })),
    popularSearch: popular[kind].map((keyword) => ({ keyword })),
  })

export const keywordAnswers: Answers = {
  'GET /keyword/detail': history('recipe'),
  'GET /keyword/courseDetail': history('course'),
  'POST /keyword/clear': (call) => forget(call, isOwn(call, 'recipe')),
  'GET /item/keywordDetail': history('goods'),
  'POST /item/clearKeyword': (call) => forget(call, isOwn(call, 'goods')),
}
