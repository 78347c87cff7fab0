import { render, screen } from '@testing-library/react-native'
import { Profiler } from 'react'
import { toImmutable } from '@/core/util/immutable'
import { CommentCell } from './CommentCell'
import type { CommentFloor } from './commentModel'
import { EmojiText } from './EmojiText'

jest.mock('./EmojiText', () => ({ EmojiText: jest.fn(() => null) }))

test('shows the first replies to a comment before it renders hundreds of others', () => {
  const data = Array.from({ length: 300 }, (_, contentId) => ({ contentId, clientName: `Baker ${contentId}` }))
  const comment = toImmutable({ createTime: '2024-03-05 20:00:00', comments: { data } } as unknown as CommentFloor)
  const renderedTexts: number[] = []
  render(
    <Profiler id="comment" onRender={() => renderedTexts.push(jest.mocked(EmojiText).mock.calls.length)}>
      <CommentCell index={0} data={comment} action={jest.fn()} />
    </Profiler>,
  )
  expect(renderedTexts[0]).toBeLessThan(30)
  expect(screen.getAllByText(/^Baker/)).toHaveLength(300)
})
