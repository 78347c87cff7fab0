import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { Text } from '@/core/style/Text'
import { toImmutable } from '@/core/util/immutable'
import { backButton } from '@/platform/backButton'
import { type CommentDraft, emptyCommentDraft } from './commentModel'
import { NewCommentModal } from './NewCommentModal'

jest.useFakeTimers()
const slide = () => act(async () => void jest.advanceTimersByTime(500))

function Page() {
  const [comment, setComment] = useState(emptyCommentDraft)
  const start = () => setComment(toImmutable({ contentId: 5, text: '' }) as CommentDraft)
  return (
    <>
      <Text onPress={start}>评论</Text>
      <NewCommentModal newComment={comment} onCommentChange={setComment} onSend={async () => false} />
      <Dialog ref={overlays.setHost} />
    </>
  )
}

test('keeps a comment that could not be sent, also if the user has edited it and changed it back', async () => {
  let pressBack = () => {}
  jest.spyOn(backButton, 'add').mockImplementation((press) => {
    pressBack = press
    return () => {}
  })
  render(<Page />)
  const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('请输入评论'), text)
  fireEvent.press(screen.getByText('评论'))
  await slide()
  type('好吃')
  await act(async () => void fireEvent.press(screen.getByText('确定')))
  type('好吃！')
  type('好吃')
  await act(async () => pressBack())
  await slide()
  fireEvent.press(screen.getByText('评论'))
  await slide()
  expect(screen.getByDisplayValue('好吃')).toBeTruthy()
})
