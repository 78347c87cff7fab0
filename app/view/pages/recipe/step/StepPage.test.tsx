import { fireEvent, render, screen } from '@testing-library/react-native'
import { List } from 'immutable'
import { dialog } from '@/core/panel/dialog'
import { createStep } from '../recipe'
import { StepPage } from './StepPage'

test('previews the pictures of all steps, and starts with the one that was tapped', () => {
  const previewImage = jest.spyOn(dialog, 'previewImage').mockImplementation()
  const [first, blank, second, third] = ['a.jpg', '', 'b.jpg', 'c.jpg'].map((image) => createStep().set('image', image))
  render(<StepPage step={second} steps={List([first, blank, second, third])} />)
  fireEvent.press(screen.getByLabelText('查看大图'))
  expect(previewImage).toHaveBeenCalledWith([{ url: 'a.jpg' }, { url: 'b.jpg' }, { url: 'c.jpg' }], 1)
})
