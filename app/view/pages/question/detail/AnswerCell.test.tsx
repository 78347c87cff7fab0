import { render, screen, waitFor } from '@testing-library/react-native'
import { toImmutable } from '@/core/util/immutable'
import type { Answer } from '../questionTypes'
import { AnswerCell } from './AnswerCell'

const PARAGRAPH = '筛'.repeat(93)

test.each([
  ['shows a short answer in full', 3, 3, false],
  ['shows only the beginning of a very long answer, and a link to the rest', 500, 200, true],
])('%s', async (_case, count, shownCount, hasLink) => {
  const data = toImmutable({
    key: 1,
    contentId: 1,
    description: `<p>${PARAGRAPH}</p>`.repeat(count),
  }) as unknown as Answer
  render(<AnswerCell data={data} index={0} action={jest.fn()} comment={jest.fn()} />)
  await waitFor(() => expect(screen.getAllByText(PARAGRAPH)).toHaveLength(shownCount))
  expect(screen.queryByText('查看全文') !== null).toBe(hasLink)
})
