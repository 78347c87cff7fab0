import { fireEvent, render, screen } from '@testing-library/react-native'
import { List } from 'immutable'
import { ScrollView } from 'react-native'
import { common } from '@/core/style/common'
import { createStep, emptyRecipe } from '../recipe'
import { StepViewer } from './StepViewer'

test('does not move the pager while the user swipes back to the previous step', () => {
  const steps = List([createStep(), createStep(), createStep(), createStep()])
  const loading = { hasFailed: false, onRetry: jest.fn() }
  render(<StepViewer recipeData={emptyRecipe.set('step', steps)} stepNum={3} loading={loading} action={jest.fn()} />)
  const pager = () => screen.UNSAFE_getAllByType(ScrollView)[0]
  // React Native scrolls to `contentOffset` whenever it changes.
  const { contentOffset } = pager().props
  fireEvent.scroll(pager(), { nativeEvent: { contentOffset: { x: 2.8 * common.size.width } } })
  expect(screen.getByText('3/4')).toBeOnTheScreen()
  expect(pager().props.contentOffset).toEqual(contentOffset)
})
