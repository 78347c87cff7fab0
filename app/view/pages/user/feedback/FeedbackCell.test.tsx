import { fireEvent, render, screen } from '@testing-library/react-native'
import { page } from '@/core/page/page'
import { settings } from '@/core/settings'
import { toImmutable } from '@/core/util/immutable'
import { FeedbackCell } from './FeedbackCell'
import type { FeedbackEntry } from './feedbackModel'

const show = (entry: Partial<FeedbackEntry>) =>
  render(
    <FeedbackCell
      index={0}
      action={undefined}
      data={toImmutable({ key: 1, feedbackId: 1, type: 1, createTime: '', clientImage: '', ...entry })}
    />,
  )

test('shows a URL as a picture only if its host is the image server', () => {
  show({ description: `${settings.imageUrl}/a.png`, comment: `${settings.imageUrl}.example.com/b.png` })
  expect(screen.getAllByLabelText('查看大图')).toHaveLength(1)
  expect(screen.getByText(`${settings.imageUrl}.example.com/b.png`)).toBeTruthy()
})

test('opens a link in a reply, without the Chinese punctuation that follows it', () => {
  const go = jest.spyOn(page, 'go').mockResolvedValue(true)
  show({ type: 3, description: '看这里：https://example.com/tips?a=1，很有用' })
  fireEvent.press(screen.getByText('https://example.com/tips?a=1'))
  expect(go).toHaveBeenCalledWith('https://example.com/tips?a=1')
})
