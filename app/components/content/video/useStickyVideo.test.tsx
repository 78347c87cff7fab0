import { render, screen } from '@testing-library/react-native'
import { Animated } from 'react-native'
import { useStickyVideo } from './useStickyVideo'

let scrollY: Animated.Value

function Page({ isPaused }: { isPaused: boolean }) {
  const { handleScroll, positionStyle, ...placement } = useStickyVideo(isPaused)
  scrollY = placement.scrollY
  return (
    <>
      <Animated.ScrollView onScroll={handleScroll} />
      <Animated.View testID="video" style={positionStyle} />
    </>
  )
}

test('re-renders a video at its scrolled position when it is paused, so that its buttons can be pressed there', () => {
  render(<Page isPaused={false} />)
  scrollY.setValue(200)
  screen.rerender(<Page isPaused />)
  expect(screen.getByTestId('video')).toHaveStyle({ transform: [{ translateY: -200 }] })
})
