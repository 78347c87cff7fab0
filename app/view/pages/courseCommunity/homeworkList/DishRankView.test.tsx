import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { FlatList } from 'react-native'
import { type CourseHomework, toHomeworkItem } from '@/components/content/homework'
import { createRecord, toImmutable } from '@/core/util/immutable'
import { DishRankView } from './DishRankView'

test('each tab starts at the top, even if the user has scrolled down in the other one', () => {
  const homework = toHomeworkItem({ contentId: 1 } as CourseHomework)
  const list = createRecord({ data: toImmutable([homework]), hasMore: false, count: 1 })
  const props = { goodDishs: list, newDishs: list, action: jest.fn() } as unknown as ComponentProps<typeof DishRankView>
  render(<DishRankView {...props} />)
  const getList = () => screen.UNSAFE_getByType(FlatList).instance
  const best = getList()
  fireEvent.press(screen.getByText('最新'))
  // A newly mounted list starts at the top. If React reused the old one, it would keep its scroll position.
  expect(getList() === best).toBe(false)
})
