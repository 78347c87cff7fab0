import { fireEvent, render, screen } from '@testing-library/react-native'
import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import type { ContentItem } from './contentItem'
import { QuestionCell } from './QuestionCell'

const go = jest.spyOn(page, 'go').mockResolvedValue(true)

const item: ContentItem = {
  key: 1,
  contentId: 1,
  type: 6,
  link: '/question/1',
  coverTitle: '戚风回缩，戚风怎么救',
  coverSummary: '倒扣后塌了',
  clientId: 12,
  clientName: '小麦',
  recipe: { contentId: 5, title: '云朵戚风', image: '', clientName: '云朵' },
}
const show = (changes: Partial<ContentItem>, props = {}) =>
  render(<QuestionCell data={toImmutable({ ...item, ...changes })} {...props} />)

test.each([
  [{ answerNum: 99 }, '共99条回答'],
  [{ answerNum: 100 }, '共99+条回答'],
  [{ answerNum: 0 }, '暂无回答'],
  [{ recipeStepNums: 3 }, '在第3个步骤提问'],
  [{ recipeStepNums: '' }, '食谱作者：云朵'],
])('a question with %j shows "%s"', (changes, text) => {
  show(changes)
  expect(screen.getByText(text)).toBeTruthy()
})

test('every occurrence of the keyword in the title is highlighted', () => {
  show({ keyword: '戚风' })
  expect(screen.getAllByText('戚风')).toHaveLength(2)
  expect(screen.getByText('戚风回缩，戚风怎么救')).toBeTruthy()
})

test('pressing the recipe of a question opens the recipe, pressing anything else opens the question', () => {
  show({})
  fireEvent.press(screen.getByText('云朵戚风'))
  fireEvent.press(screen.getByText('去回答'))
  expect(go.mock.calls).toEqual([['/recipe/5'], ['/question/1']])
})

test('an answer shows its author, and its buttons call like and reward with its index', () => {
  const like = jest.fn()
  show({ type: 7, likeNum: 0, rewardNum: 3 }, { clientId: '12', index: 4, like, reward: like })
  expect(screen.getByText('作者回复：')).toBeTruthy()
  expect(screen.getByText('3')).toBeTruthy()
  fireEvent.press(screen.getByText('点赞'))
  expect(like.mock.calls).toEqual([[4]])
  show({ type: 7 })
  expect(screen.getByText(/小麦：倒扣后塌了/)).toBeTruthy()
  expect(screen.queryByText('点赞')).toBeNull()
})
