import { fireEvent, render, screen } from '@testing-library/react-native'
import { ControllerContext } from '@/core/framework/Views'
import { AnswerEditView } from './AnswerEditView'

test('keeps unsaved changes to an answer if the system closes the app', () => {
  const open = (key: string) => {
    const controller = { __url: '/answer/edit/5?answerId=7', __key: key }
    render(
      <ControllerContext.Provider value={controller}>
        <AnswerEditView
          questionId="5"
          isNew={false}
          formerText="先冷藏"
          loading={{ hasFailed: false, onRetry: jest.fn() }}
          action={jest.fn()}
        />
      </ControllerContext.Provider>,
    )
    return screen.getByPlaceholderText('回答Ta的问题')
  }
  fireEvent.changeText(open('a'), '先冷藏半小时，再烤')
  screen.unmount()
  expect(open('b').props.value).toBe('先冷藏半小时，再烤')
})
