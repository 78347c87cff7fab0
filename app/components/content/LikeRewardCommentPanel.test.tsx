import { fireEvent, render, screen } from '@testing-library/react-native'
import { List } from 'immutable'
import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import type { CommentThread } from './commentModel'
import { LikeRewardCommentPanel } from './LikeRewardCommentPanel'

const answered = { commentContentId: 10, floorCommentContentId: 10, commentClientName: '小麦' }
const floor: CommentThread = {
  key: 10,
  contentId: 10,
  clientId: 12,
  clientName: '小麦',
  clientImage: '',
  createTime: '',
  text: '成功了',
  commentContentId: 5,
  rootCommentContentId: 5,
  commentClientName: '',
  comments: {
    data: [
      { ...answered, contentId: 11, clientName: '云朵', text: '谢谢' },
      { ...answered, contentId: 12, clientName: '豆沙', text: '同感', commentContentId: 11, commentClientName: '云朵' },
    ],
  },
}
const write = jest.fn()
const props = { action: write, onCommentChange: write, onSend: write }

beforeEach(() => write.mockClear())

test('pressing a comment or a reply starts a reply to it, but only for logged-in users', () => {
  const guard = jest.spyOn(page, 'checkLogin').mockReturnValue(false)
  render(<LikeRewardCommentPanel {...props} onlyComment itemsData={toImmutable([floor])} />)
  fireEvent.press(screen.getByText('成功了'))
  expect(write).not.toHaveBeenCalled()

  guard.mockImplementation((action) => {
    action?.(toImmutable({ clientId: 11 }) as never)
    return true
  })
  fireEvent.press(screen.getByText('成功了'))
  fireEvent.press(screen.getByText('云朵：谢谢'))
  fireEvent.press(screen.getByText('豆沙回复云朵：同感'))
  expect(write.mock.calls.map(([comment]) => comment.toJS())).toEqual([
    { contentId: 10, clientName: '小麦', text: '' },
    { contentId: 11, clientName: '云朵', text: '' },
    { contentId: 12, clientName: '豆沙', text: '' },
  ])
})

test('a reply shows the name of the user that it replies to', () => {
  const answer = { ...floor, commentContentId: 9, commentClientName: '豆沙', comments: undefined }
  render(<LikeRewardCommentPanel {...props} onlyComment itemsData={toImmutable([answer])} />)
  expect(screen.getByText('回复豆沙: 成功了')).toBeTruthy()
})

test('invites the user to write the first comment, in the words of commentTitle', () => {
  render(<LikeRewardCommentPanel {...props} onlyComment itemsData={List()} commentTitle="留言" showCommentButton />)
  expect(screen.getByText('0 条评论')).toBeTruthy()
  expect(screen.getByText('快来留言吧')).toBeTruthy()
  expect(screen.queryByText('点赞')).toBeNull()
  fireEvent.press(screen.getByText('写留言'))
  expect(write).toHaveBeenCalledTimes(1)
})

test('the tabs show the users who have liked or rewarded the content', () => {
  const choose = jest.fn()
  const people = { likeData: toImmutable([{ key: 1, name: '圆圆妈妈' }]), rewardData: List<never>() }
  const panel = (index: number) => (
    <LikeRewardCommentPanel {...props} {...people} itemsData={toImmutable([floor])} {...{ index, setIndex: choose }} />
  )
  render(panel(0))
  expect(screen.getByText('圆圆妈妈')).toBeTruthy()
  expect(screen.queryByText('成功了')).toBeNull()
  fireEvent.press(screen.getAllByText(/打赏/)[0])
  expect(choose.mock.calls).toEqual([[1]])
  screen.rerender(panel(1))
  expect(screen.getByText('打赏一下吧')).toBeTruthy()
})
