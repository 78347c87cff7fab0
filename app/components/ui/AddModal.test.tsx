import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import { dialog } from '@/core/dialog/dialog'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { page } from '@/core/page/page'
import { AddModal } from './AddModal'

const go = jest.spyOn(page, 'go').mockResolvedValue(true)

function HomePage() {
  const [isVisible, setVisible] = useState(false)
  return (
    <>
      <Text onPress={() => setVisible(true)}>发布</Text>
      <AddModal isVisible={isVisible} onHide={() => setVisible(false)} draftNum={120} />
      <Dialog ref={overlays.setHost} />
    </>
  )
}

const settle = () => act(() => jest.advanceTimersByTime(1000))

beforeEach(() => {
  jest.useFakeTimers()
  go.mockClear()
  render(<HomePage />)
  fireEvent.press(screen.getByText('发布'))
  settle()
})

test.each([
  ['上传食谱', '/recipe/firstEdit'],
  ['上传作品', '/dish/edit'],
])('%s closes the sheet and goes on once the phone is known to be bound', (choice, address) => {
  const gate = jest.spyOn(dialog, 'openCommentWarn').mockResolvedValue()
  fireEvent.press(screen.getByText(choice))
  settle()
  expect(screen.queryByText(choice)).toBeNull()
  expect(go).not.toHaveBeenCalled()
  gate.mock.lastCall?.[0]?.()
  expect(go).toHaveBeenCalledWith(address)
})

test('the drafts open at once, and all of them are counted', () => {
  expect(screen.getByText('120')).toBeTruthy()
  fireEvent.press(screen.getByText('草稿箱'))
  expect(go).toHaveBeenCalledWith('draft')
})
