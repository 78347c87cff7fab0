import { render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { toImmutable } from '@/core/util/immutable'
import type { DatedDish } from './clientTypes'
import { DishMonthCell, groupDishesByMonth } from './DishMonthCell'

test('groups dishes by month without reordering them, and shows the year only if it isn’t the current one', () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 1) })
  const dishes = ['2026-05', '2026-05', '2019-12', '2019-05'].map((month, key): DatedDish => {
    const date = `${month}-01 00:00:00`
    return { key, contentId: key, courseId: 0, coverImage: '', link: `/dish/${key}`, date }
  })
  const months = groupDishesByMonth(toImmutable(dishes))
  render(
    <View>
      {months.map((month) => (
        <DishMonthCell key={month.get('key')} data={month} />
      ))}
    </View>,
  )
  expect(screen.getAllByText(/月/).map(({ props }) => props.children)).toEqual(['5月', '2019年12月', '2019年5月'])
  expect(screen.getAllByRole('link')).toHaveLength(4)
})
