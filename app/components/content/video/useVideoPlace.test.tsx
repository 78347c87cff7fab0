import { render, screen } from '@testing-library/react-native'
import { Animated } from 'react-native'
import { useVideoPlace } from './useVideoPlace'

let scrollY: Animated.Value

function Page({ isPaused }: { isPaused: boolean }) {
  const { follow, place, ...placement } = useVideoPlace(isPaused)
  scrollY = placement.scrollY
  return (
    <>
      <Animated.ScrollView onScroll={follow} />
      <Animated.View testID="video" style={place} />
    </>
  )
}

test('a video that is paused further down is also drawn where it goes, so that taps meet its buttons', () => {
  render(<Page isPaused={false} />)
  scrollY.setValue(200)
  screen.rerender(<Page isPaused />)
  expect(screen.getByTestId('video')).toHaveStyle({ transform: [{ translateY: -200 }] })
})
