import { fireEvent, render, screen } from '@testing-library/react-native'
import { dialog } from '@/core/dialog/dialog'
import { toImmutable } from '@/core/util/immutable'
import type { RecipeMembers } from '../recipe'
import { StepPage } from './StepPage'

test('the preview leafs through the steps that have a picture, and opens at this one', () => {
  const previewImage = jest.spyOn(dialog, 'previewImage').mockImplementation()
  const images = ['a.jpg', '', 'b.jpg', 'c.jpg']
  const steps = toImmutable(images.map((image, key) => ({ key, image, text: '' }))) as RecipeMembers['step']
  render(<StepPage step={steps.get(2) as never} steps={steps} />)
  fireEvent.press(screen.getByLabelText('查看大图'))
  expect(previewImage).toHaveBeenCalledWith([{ url: 'a.jpg' }, { url: 'b.jpg' }, { url: 'c.jpg' }], 1)
})
