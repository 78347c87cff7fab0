import { render, screen } from '@testing-library/react-native'
import { toImmutable } from '@/core/util/immutable'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { SeriesHeader } from './SeriesHeader'

test('does not cut a folded description within an emoji', () => {
  const series = { title: '吐司', summary: `${'揉'.repeat(59)}🍞烤`, type: 2, price: 0 } as LiveLesson
  render(<SeriesHeader series={toImmutable(series)} isOwner={false} hasLessons />)
  screen.getByText(`${'揉'.repeat(59)}...`)
})
