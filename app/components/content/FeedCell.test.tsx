import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { toImmutable } from '@/core/util/immutable'
import type { ContentItem } from './contentItem'
import { FeedCell, type FeedCellActions } from './FeedCell'

const go = jest.spyOn(page, 'go').mockResolvedValue(true)
const action = { like: jest.fn(), reward: jest.fn(), follow: jest.fn(), visit: jest.fn(), onClickReply: jest.fn() }

const dish: ContentItem = {
  key: '3type4',
  contentId: 3,
  type: 4,
  link: '/dish/3?clientId=12',
  clientId: 12,
  clientName: '小麦',
  title: '云朵戚风',
  coverSummary: '减了一点糖',
  commentNum: 0,
}
const show = (changes: Partial<ContentItem> = {}, actions: FeedCellActions = action) =>
  render(<FeedCell data={toImmutable({ ...dish, ...changes })} action={actions} />)

beforeEach(() => jest.clearAllMocks())

test('calls follow, like and reward with the key of the post', () => {
  show({ visitClient: { isFollow: 1 } })
  for (const button of ['已关注', '点赞', '打赏']) fireEvent.press(screen.getByText(button))
  for (const act of [action.follow, action.like, action.reward]) expect(act.mock.calls).toEqual([['3type4']])
  expect(go).not.toHaveBeenCalled()
})

test('calls onClickReply for the first comment; otherwise opens the comments on the post’s page', () => {
  const comments = '/dish/3?clientId=12&location=bottom'
  show()
  fireEvent.press(screen.getByText('评论'))
  expect(action.onClickReply.mock.calls).toEqual([[{ contentId: 3, text: '' }, comments]])
  expect(go).not.toHaveBeenCalled()
  show({ commentNum: 7 })
  fireEvent.press(screen.getByText('7'))
  show({}, { ...action, onClickReply: undefined })
  fireEvent.press(screen.getByText('评论'))
  expect(go.mock.calls).toEqual([[comments], [comments]])
})

test('hides the follow button on the user’s own posts, even if they log in later', () => {
  show()
  expect(screen.getByText('+关注')).toBeVisible()
  act(() => new loginClientModel().set({ clientId: 12 }))
  expect(screen.queryByText('+关注')).toBeNull()
  act(() => new loginClientModel().set(null))
})

test('a post with an edit link has an edit button instead of the follow button', () => {
  show({ type: 2, editLink: '/recipe/3/edit' })
  expect(screen.queryByText('+关注')).toBeNull()
  fireEvent.press(screen.getByLabelText('编辑'))
  expect(go.mock.calls).toEqual([['/recipe/3/edit']])
})
