import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import { network } from './network'

test('each change of the connection is told once', () => {
  const listener = jest.fn()
  network.subscribe(listener)
  const [[report]] = jest.mocked(NetInfo.addEventListener).mock.calls
  for (const [type, isConnected] of [
    // The app has just started.
    ['unknown', false],
    ['wifi', true],
    // The signal is weaker.
    ['wifi', true],
    ['wifi', false],
    ['none', false],
    ['cellular', true],
  ]) {
    report({ type, isConnected } as NetInfoState)
  }
  expect(listener.mock.calls.flat()).toEqual(['wifi', 'none', 'cellular'])
})
