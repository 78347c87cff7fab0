import { render } from '@testing-library/react-native'
import { List } from 'immutable'
import * as imageInput from '@/components/ui/ImageInput'
import { createStep } from '../recipe'
import { StepSection } from './StepSection'

test('re-renders only the step that has changed', () => {
  const renderPicture = jest.spyOn(imageInput, 'ImageInput')
  const steps = List([createStep(), createStep(), createStep()])
  const action = jest.fn()
  const { rerender } = render(<StepSection recipeId={5} steps={steps} action={action} />)
  renderPicture.mockClear()
  rerender(<StepSection recipeId={5} steps={steps.setIn([1, 'text'], '打发黄油')} action={action} />)
  expect(renderPicture).toHaveBeenCalledTimes(1)
})
