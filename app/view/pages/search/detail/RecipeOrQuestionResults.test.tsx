import { act, render, screen } from '@testing-library/react-native'
import { List } from 'immutable'
import { createRecord } from '@/core/util/immutable'
import { RecipeOrQuestionResults } from './RecipeOrQuestionResults'
import type { SearchDetailProps } from './SearchDetailScreen'

test.each([
  ['加载失败，点击重试', { hasMore: true, hasFailed: true }],
  ['暂无搜索结果', { hasMore: false }],
])('shows "%s" after a while, even if the content above the results never loads', async (text, state) => {
  jest.useFakeTimers()
  const content = createRecord({ data: List(), count: 0, fetchNext: jest.fn(), ...state })
  const props = { index: 0, recipeIndex: 0, searchNum: 1, isHeaderLoaded: false, content, recommendLessons: List() }
  render(<RecipeOrQuestionResults {...(props as unknown as SearchDetailProps)} action={jest.fn()} />)
  await act(() => jest.advanceTimersByTimeAsync(5000))
  expect(screen.getByText(text)).toBeVisible()
})
