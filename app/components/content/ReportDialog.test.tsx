import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { List } from 'immutable'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { toast } from '@/platform/toast'
import { ReportDialog } from './ReportDialog'

const report = jest.fn()

beforeEach(() => {
  jest.clearAllMocks()
  render(<Dialog ref={overlays.setHost} />)
  const reasons = List([{ reportReasonId: 1, text: '广告' }])
  act(() => void overlays.showView({ view: <ReportDialog reasons={reasons} clientId={7} onReason={report} /> }))
})

test('calls onReason with the chosen reason after the user has confirmed the report', () => {
  fireEvent.press(screen.getByText('广告'))
  expect(screen.queryByText('其他')).toBeNull()
  expect(report).not.toHaveBeenCalled()
  fireEvent.press(screen.getByText('确定'))
  expect(report.mock.calls).toEqual([['广告']])
})

test('a typed reason must have 1 to 140 characters', () => {
  fireEvent.press(screen.getByText('其他'))
  const input = screen.getByPlaceholderText('编辑举报理由(限140字)')
  fireEvent.changeText(input, ' ')
  fireEvent.press(screen.getByText('举报'))
  expect(toast.show).toHaveBeenLastCalledWith('请输入举报理由')

  fireEvent.changeText(input, '好'.repeat(140))
  fireEvent.changeText(input, '好'.repeat(141))
  expect(toast.show).toHaveBeenLastCalledWith('理由不能超过140个字哦~')
  fireEvent.press(screen.getByText('举报'))
  fireEvent.press(screen.getByText('确定'))
  expect(report.mock.calls).toEqual([['好'.repeat(140)]])
})
