import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppRegistry, StyleSheet, View } from 'react-native'
import { appRestart } from './appRestart'
import { mount } from './mount'

jest.useFakeTimers()

/** Reports a window size to the app, as a phone with a status bar and three navigation buttons does. */
const report = (width: number, height: number) =>
  fireEvent(screen.UNSAFE_getByType('RNCSafeAreaProvider' as never), 'insetsChange', {
    nativeEvent: { frame: { x: 0, y: 0, width, height }, insets: { top: 30, bottom: 48, left: 0, right: 0 } },
  })

test('loads the app when the window size is known, and restarts it when the width has changed permanently', () => {
  const begin = jest.spyOn(appRestart, 'begin').mockResolvedValue()
  const load = jest.fn(() => {
    const { common } = require('@/core/style/common')
    const { size, topBarHeight, bottomSpace } = common
    const styles = StyleSheet.create({ app: { ...size, paddingTop: topBarHeight, paddingBottom: bottomSpace } })
    return () => <View testID="app" style={styles.app} />
  })
  const register = jest.spyOn(AppRegistry, 'registerComponent')
  mount('PQOApp', load)
  const Root = register.mock.calls[0][1]()
  render(<Root />)
  expect(load).not.toHaveBeenCalled()

  // Android has ended the app during a full-screen video, starts it sideways again, and then turns it upright.
  report(800, 360)
  expect(screen.getByTestId('app')).toHaveStyle({ width: 800, height: 360, paddingTop: 30, paddingBottom: 48 })

  const wait = () => act(() => jest.advanceTimersByTime(2000))
  report(360, 800)
  wait()
  expect(begin).toHaveBeenCalledTimes(1)
  // A full-screen video rotates the screen.
  report(800, 360)
  wait()
  report(360, 800)
  wait()
  // The keyboard opens and shortens the window.
  report(360, 500)
  wait()
  expect(begin).toHaveBeenCalledTimes(1)
  report(700, 800)
  wait()
  expect(begin).toHaveBeenCalledTimes(2)
  expect(load).toHaveBeenCalledTimes(1)
})
