import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { page } from '@/core/page/page'
import { Text } from '@/core/style/Text'
import { mockServer } from '@/testing/mockServer'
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

const settle = () => act(async () => jest.advanceTimersByTime(1000))

beforeEach(async () => {
  jest.useFakeTimers()
  go.mockClear()
  render(<HomePage />)
  fireEvent.press(screen.getByText('发布'))
  await settle()
})

test.each([
  ['上传食谱', '/recipe/firstEdit'],
  ['上传作品', '/dish/edit'],
])('%s closes the modal, then opens the editor if a phone number is linked to the account', async (choice, address) => {
  mockServer({ '/bind/getBriefCommunityBind': { isBindPhone: true } })
  fireEvent.press(screen.getByText(choice))
  expect(go).not.toHaveBeenCalled()
  await settle()
  expect(screen.queryByText(choice)).toBeNull()
  expect(go).toHaveBeenCalledWith(address)
})

test('the drafts button shows the number of drafts and opens them immediately', () => {
  expect(screen.getByText('120')).toBeTruthy()
  fireEvent.press(screen.getByText('草稿箱'))
  expect(go).toHaveBeenCalledWith('draft')
})
