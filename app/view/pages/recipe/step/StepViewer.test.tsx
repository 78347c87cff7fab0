import { fireEvent, render, screen } from '@testing-library/react-native'
import { List } from 'immutable'
import { ScrollView } from 'react-native'
import { common } from '@/core/style/common'
import { createStep, emptyRecipe } from '../recipe'
import { StepViewer } from './StepViewer'

const loading = { hasFailed: false, onRetry: jest.fn() }
const getPager = () => screen.UNSAFE_getAllByType(ScrollView)[0]

test('renders only the pictures of the current step and the ones next to it', () => {
  const steps = List(Array.from({ length: 100 }, (_, index) => createStep().set('image', `${index}.jpg`)))
  render(<StepViewer recipeData={emptyRecipe.set('step', steps)} stepNum={40} loading={loading} action={jest.fn()} />)
  expect(screen.getAllByLabelText('查看大图')).toHaveLength(3)
  fireEvent.scroll(getPager(), { nativeEvent: { contentOffset: { x: 99 * common.size.width } } })
  expect(screen.getAllByLabelText('查看大图')).toHaveLength(2)
})

test('does not move the pager while the user swipes back to the previous step', () => {
  const steps = List([createStep(), createStep(), createStep(), createStep()])
  render(<StepViewer recipeData={emptyRecipe.set('step', steps)} stepNum={3} loading={loading} action={jest.fn()} />)
  // React Native scrolls to `contentOffset` whenever it changes.
  const { contentOffset } = getPager().props
  fireEvent.scroll(getPager(), { nativeEvent: { contentOffset: { x: 2.8 * common.size.width } } })
  expect(screen.getByText('3/4')).toBeOnTheScreen()
  expect(getPager().props.contentOffset).toEqual(contentOffset)
})
