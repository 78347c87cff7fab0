import { act, render, screen } from '@testing-library/react-native'
import { Text } from '@/core/style/Text'
import { LoadingCover, useKeepCoverUntil } from './LoadingCover'

function Article({ isSized }: { isSized: boolean }) {
  useKeepCoverUntil(isSized)
  return <Text>正文</Text>
}

interface Progress {
  isReady: boolean
  isSized: boolean
  hasRest?: boolean
}

const view = ({ isReady, isSized, hasRest = true }: Progress) => (
  <LoadingCover isTopLoaded={isReady} isRestLoaded={hasRest} cover={<Text>加载中</Text>}>
    {(isLate) => (
      <>
        <Article isSized={isSized} />
        {isLate && <Text>来晚了</Text>}
      </>
    )}
  </LoadingCover>
)

const isCovered = () => screen.queryByText('加载中') !== null
const wait = () => act(() => jest.advanceTimersByTime(5000))

beforeEach(() => jest.useFakeTimers())

test('covers the content until the top has loaded, and never covers it again', () => {
  const { rerender } = render(view({ isReady: false, isSized: false }))
  rerender(view({ isReady: true, isSized: false }))
  expect(isCovered()).toBe(true)
  rerender(view({ isReady: true, isSized: true }))
  expect(isCovered()).toBe(false)
  rerender(view({ isReady: false, isSized: false }))
  wait()
  expect(isCovered()).toBe(false)
  expect(screen.queryByText('来晚了')).toBeNull()
})

test('shows the loaded content after a timeout if the top never loads', () => {
  const { rerender } = render(view({ isReady: false, isSized: true, hasRest: false }))
  wait()
  expect(isCovered()).toBe(true)
  rerender(view({ isReady: false, isSized: true }))
  wait()
  expect(isCovered()).toBe(false)
  expect(screen.getByText('来晚了')).toBeOnTheScreen()
})
