import { render, screen } from '@testing-library/react-native'
import { toImmutable } from '@/core/util/immutable'
import { MulboEntryCell } from './MulboEntryCell'

test.each([
  [1, '+20'],
  [2, '-20'],
])('shows the amount of an entry with type %o as %s', (type, amount) => {
  const entry = { key: 1, pointClientId: 1, description: '签到', createTime: '2019-05-02 10:20:30', point: 20, type }
  render(<MulboEntryCell index={0} data={toImmutable(entry)} action={undefined} />)
  expect(screen.getByText(amount)).toBeTruthy()
  expect(screen.getByText('2019/05/02')).toBeTruthy()
})
