import { fireEvent, render, screen } from '@testing-library/react-native'
import { AnswerEditView } from './AnswerEditView'

test('keeps unsaved changes to an answer if the system closes the app', () => {
  const open = () => {
    const loading = { hasFailed: false, onRetry: jest.fn() }
    render(<AnswerEditView draftName="answer" formerText="先冷藏" isNew={false} loading={loading} action={jest.fn()} />)
    return screen.getByPlaceholderText('回答Ta的问题')
  }
  fireEvent.changeText(open(), '先冷藏半小时，再烤')
  screen.unmount()
  expect(open().props.value).toBe('先冷藏半小时，再烤')
})
