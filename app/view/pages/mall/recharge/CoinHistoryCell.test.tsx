import { render, screen } from '@testing-library/react-native'
import { toImmutable } from '@/core/util/immutable'
import { CoinHistoryCell } from './CoinHistoryCell'

test.each([
  [{ type: 1, coin: 6 }, '+6.00'],
  [{ type: 2, coin: 12.5 }, '-12.50'],
])('shows the amount of %o as %s', (entry, amount) => {
  const data = toImmutable({
    key: 1,
    coinClientId: 1,
    description: '充值',
    createTime: '2026-03-05 12:00:00',
    ...entry,
  })
  render(<CoinHistoryCell index={0} data={data} action={undefined} />)
  expect(screen.getByText(amount)).toBeTruthy()
  expect(screen.getByText('2026/03/05')).toBeTruthy()
})
