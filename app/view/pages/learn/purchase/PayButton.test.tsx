import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import { PayButton } from './PayButton'

jest.spyOn(page, 'checkLogin').mockImplementation((action) => {
  action?.({} as never)
  return true
})
const go = jest.spyOn(page, 'go').mockResolvedValue(true)
const action = jest.fn()
const course = { educationCourseId: 5, type: 1, price: 49, preDiscountPrice: 49 }
const ready = { payType: 'wechat', loading: { hasFailed: false } }

beforeEach(() => jest.clearAllMocks())

test.each([
  ['a course for sale', course, {}, '确认支付', 'pay'],
  ['enough coins', course, { payType: 'pqo', totalCoins: 49 }, '确认支付', 'pay'],
  ['an unknown number of coins', course, { payType: 'pqo' }, '确认支付', 'pay'],
  ['too few coins', course, { payType: 'pqo', totalCoins: 48 }, '去充值', '/recharge?price=49&contentId=5'],
  [
    'a series whose price is covered by owned courses',
    { ...course, type: 2, price: 0 },
    {},
    '查看课程目录',
    'applyCourse',
  ],
  ['a course that the user owns', { ...course, courseClient: { isApply: 1 } }, {}, '去上课', 'leave'],
  [
    'a course that failed to load',
    course,
    { loading: { hasFailed: true, onRetry: () => action('retry') } },
    '重新加载',
    'retry',
  ],
])('shows the right button for %s', async (_case, data, state, title, result) => {
  const props = { ...ready, ...state, data: toImmutable(data), action }
  render(<PayButton {...(props as unknown as Parameters<typeof PayButton>[0])} />)
  await act(async () => fireEvent.press(screen.getByLabelText(title)))
  const calls = [...go.mock.calls, ...action.mock.calls].map(([first]) => first)
  expect(calls).toEqual([result])
})
