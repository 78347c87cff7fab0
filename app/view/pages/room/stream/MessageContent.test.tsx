import { render, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'
import { common } from '@/core/style/common'
import { toImmutable } from '@/core/util/immutable'
import type { MessageRow } from '../messageList'
import { MessageContent } from './MessageContent'

const PICTURE = 3

test.each([
  ['without a size in its URL is shown as a square', 'https://example.com/a.jpg', 1],
  ['that is very tall fits the screen', 'https://example.com/a.jpg?300X3000', 10],
])('a picture %s', (_, text, ratio) => {
  render(<MessageContent data={toImmutable({ textType: PICTURE, text }) as MessageRow} onVoicePlayed={jest.fn()} />)
  const { width, height } = StyleSheet.flatten(screen.UNSAFE_getByType(Image).props.style) as Record<string, number>
  expect(width).toBeGreaterThan(20)
  expect(height / width).toBeCloseTo(ratio)
  expect(height).toBeLessThan(common.size.height * 0.6)
})
