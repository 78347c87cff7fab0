import { parseHtmlNodes } from './parseHtmlNodes'

let mockFailures = 1
jest.mock('htmlparser2', () => {
  if (mockFailures-- > 0) throw new Error('Loading the bundle failed')
  return jest.requireActual('htmlparser2')
})

test('loads the parser again if that failed, as can happen in browsers', async () => {
  jest.useFakeTimers()
  const parsing = parseHtmlNodes('<p>a</p>')
  await jest.advanceTimersByTimeAsync(10_000)
  expect(await parsing).toHaveLength(1)
})
