import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import { connectionMonitor } from './connectionMonitor'

test('reports each change of the connection type once', () => {
  const listener = jest.fn()
  connectionMonitor.subscribe(listener)
  const [[report]] = jest.mocked(NetInfo.addEventListener).mock.calls
  for (const [type, isConnected] of [
    // Right after the start, the phone doesn't know the connection yet.
    ['unknown', false],
    ['wifi', true],
    // Only the signal strength has changed.
    ['wifi', true],
    ['wifi', false],
    ['none', false],
    ['cellular', true],
  ]) {
    report({ type, isConnected } as NetInfoState)
  }
  expect(listener.mock.calls.flat()).toEqual(['wifi', 'none', 'cellular'])
})
