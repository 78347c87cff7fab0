import { render } from '@testing-library/react-native'
import { Text } from '@/core/style/Text'
import { applyEventToList, emptyMessageList } from '../messageList'
import type { RoomActions } from '../roomActions'
import { LectureStream } from './LectureStream'
import { MessageContent } from './MessageContent'

jest.mock('./MessageContent', () => ({ MessageContent: jest.fn(() => null) }))

const post = (list: typeof emptyMessageList, count: number) =>
  applyEventToList(
    list,
    { message: { count, data: [{ educationCourseTeacherMessageId: count, textType: 1, text: `Card ${count}` }] } },
    { idField: 'educationCourseTeacherMessageId' },
  )

test('renders only the new message when one arrives, also in the list that starts with the newest one', () => {
  const actions = {} as RoomActions
  const createStream = (list: typeof emptyMessageList) => (
    <LectureStream
      list={list}
      loginClientId={13}
      actions={actions}
      header={<Text>header</Text>}
      pending={<Text>unsent</Text>}
      onBottom={jest.fn()}
    />
  )
  const list = [1, 2, 3, 4].reduce(post, emptyMessageList)
  const { rerender } = render(createStream(list))
  expect(MessageContent).toHaveBeenCalledTimes(4)
  rerender(createStream(post(list, 5)))
  expect(MessageContent).toHaveBeenCalledTimes(5)
})
