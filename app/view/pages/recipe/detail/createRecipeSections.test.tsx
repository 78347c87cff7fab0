import { render, screen } from '@testing-library/react-native'
import { Map as ImmutableMap, List } from 'immutable'
import { Animated, View } from 'react-native'
import { normalizeData } from '@/core/http/normalizeData'
import { toImmutable } from '@/core/util/immutable'
import { emptyRecipe, toRecipe } from '../recipe'
import type { RecipeRecord } from '../recipeTypes'
import { createRecipeSections, type RecipeContentProps } from './createRecipeSections'
import { getCoverHeight } from './RecipeIntro'

const record: RecipeRecord = {
  ...(emptyRecipe.toJS() as unknown as RecipeRecord),
  contentId: 5,
  clientId: 12,
  createTime: '2019-05-01 10:00:00',
}
const noRows = ImmutableMap({ data: List(), count: 0, hasMore: false })
const row = (contentId: number) => ({ contentId, type: 2, key: contentId, link: '', coverTitle: '', title: '' })
const course = { key: 1, link: '/lesson?contentId=1', title: '', image: '', buyNum: 1 }

function renderSections(recipe: Partial<RecipeRecord>, props: Partial<RecipeContentProps> = {}) {
  const sections = createRecipeSections({
    recipeData: toImmutable(toRecipe(normalizeData({ ...record, ...recipe }))),
    contentId: '5',
    visitNum: 3,
    questionData: noRows,
    clientRecipe: noRows,
    recommendCourse: List(),
    randRecommendCourse: List(),
    isShowRecommend: true,
    scrollY: new Animated.Value(0),
    ...props,
  } as unknown as RecipeContentProps)
  render(
    <View>
      {sections.map(({ key, header, data }) => (
        <View key={key}>
          {header}
          {data.map((entry) => (
            <View key={entry.key}>{entry.element}</View>
          ))}
        </View>
      ))}
    </View>,
  )
}

const TITLES = ['小贴士', '热门问答', '课程推荐', '作业', '相关视频', '导购推荐', '食谱推荐', '作者食谱']
const shownTitles = () => TITLES.filter((title) => screen.queryByText(title))

test('leaves out sections without content', () => {
  const lacking = { classify: null, visitClient: null } as never as Partial<RecipeRecord>
  renderSections({ ...lacking, recipe: [row(5)] }, { clientRecipe: noRows.set('data', toImmutable([row(5)])) as never })
  expect(shownTitles()).toEqual(['热门问答'])
  expect(screen.getByText('3 浏览')).toBeTruthy()
  expect(screen.getByText('于2019年05月01日发布')).toBeTruthy()
  expect(screen.getByText('如果有疑问可以向作者提问哦')).toBeTruthy()

  renderSections({ createTime: '', quantity: 0, unit: '个' })
  expect(screen.queryByText(/发布/)).toBeNull()
  expect(screen.queryByLabelText('份量')).toBeNull()
})

test('without personalized recommendations, still shows related videos and the author’s recipes', () => {
  const courses = toImmutable([course]) as never
  const lists = {
    clientRecipe: noRows.set('data', toImmutable([row(5), row(6)])) as never,
    recommendCourse: courses,
    randRecommendCourse: courses,
  }
  renderSections({ recipe: [row(7)] }, lists)
  expect(shownTitles()).toEqual(['热门问答', '课程推荐', '相关视频', '食谱推荐', '作者食谱'])
  renderSections({ recipe: [row(7)] }, { ...lists, isShowRecommend: false })
  expect(shownTitles()).toEqual(['热门问答', '相关视频', '作者食谱'])
})

test('shows the link to all dishes only if there are more than ten', () => {
  for (const count of [10, 11]) {
    renderSections({ dish: { count, data: [row(8)] } })
    expect(screen.getByLabelText('全部作业')).toHaveTextContent(String(count))
    expect(screen.queryAllByText('查看更多')).toHaveLength(count - 10)
  }
})

test('limits the height of the cover to what fits a phone', () => {
  const heightOf = (image: string) => getCoverHeight(emptyRecipe.set('image', image))
  const square = heightOf('')
  for (const [size, height] of [
    ['750X300', 560],
    ['750X900', 900],
    ['750X1500', 936],
  ]) {
    expect(heightOf(`https://a.test/1?${size}`) / square).toBeCloseTo(Number(height) / 750, 5)
  }
})
