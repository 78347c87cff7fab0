/*
 * Checks which texts a notification shows and what its taps do. Each case overrides a few fields
 * of one base notification, renders the real cell and compares all visible texts in order, so the
 * wording logic is tested together with the layout. Navigation and the action handler are mocks.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import { RemindCell } from './RemindCell'
import type { Remind } from './remindTypes'

/**
 * Replaced so that a press records the path instead of navigating.
 */
const go = jest.spyOn(page, 'go').mockResolvedValue(true)
const action = jest.fn()

/**
 * The ids matter as well as the types: a comment whose `contentId` equals that of the root content
 * counts as made on the content itself.
 */
const recipe = { type: 2, contentId: 8, coverTitle: '戚风', coverSummary: '云朵一样' }
const question = { type: 6, contentId: 5, coverTitle: '为什么塌？', coverSummary: '' }
const answer = { type: 7, contentId: 6, coverTitle: '为什么塌？', coverSummary: '没烤透' }
/**
 * Its id, 90, differs from those of the contents above, which makes the notification a reply to a
 * comment.
 */
const ownComment = { contentId: 90, coverSummary: '糖减半' }

/**
 * Has no `rootContent`, so a case that adds none tests content that has been deleted.
 */
const remind: Remind = {
  key: 1,
  remindId: 1,
  remindType: 1,
  createTime: '',
  text: '',
  id: 9,
  type: 2,
  contentId: 8,
  sendClientId: 12,
  sendClientName: '小麦',
  sendClientImage: '',
  link: '/recipe/8',
  rootLink: '/recipe/8',
}
const show = (changes: Partial<Remind>) =>
  render(<RemindCell index={0} data={toImmutable({ ...remind, ...changes })} action={action} />)

type RenderedNode = ReturnType<typeof screen.toJSON> | string
/**
 * Collects the strings of the rendered tree depth first, trimmed and without blank ones. A nested
 * text yields an entry of its own, so "我的评论：" and the comment after it are separate.
 */
const getTexts = (rendered: RenderedNode | RenderedNode[]): string[] => {
  if (Array.isArray(rendered)) return rendered.flatMap(getTexts)
  if (typeof rendered === 'string') return rendered.trim() ? [rendered.trim()] : []
  // An empty render is null and gives an empty list.
  return getTexts((rendered?.children ?? []) as RenderedNode[])
}

// Each case has a name, the changed fields and the texts expected after the sender's name. In the
// answer case the 3 likes replace the label 点赞, while 打赏 stays because there is no reward count.
test.each<[string, Partial<Remind>, string[]]>([
  [
    'a comment on a recipe',
    { text: '真香', rootContent: recipe, commentContent: { contentId: 8 } },
    ['评论了你的食谱', '真香', '回复'],
  ],
  [
    'a reply to a comment',
    { text: '可以', rootContent: recipe, commentContent: ownComment },
    ['回复了你的评论', '可以', '我的评论：', '糖减半', '回复'],
  ],
  [
    'a reply to a comment on an answer',
    { text: '对', rootContent: answer, commentContent: ownComment },
    ['回复了你的评论', '对', '没烤透', '我的评论：', '糖减半', '回复'],
  ],
  [
    'a comment on the answer itself',
    { text: '对', rootContent: answer, commentContent: { contentId: 6, coverSummary: '没烤透' } },
    ['回复了你的评论', '对', '为什么塌？', '我的评论：', '没烤透', '回复'],
  ],
  [
    'an answer',
    { remindType: 5, text: '没烤透', rootContent: question, likeNum: 3 },
    ['回答了你的问题', '没烤透', '为什么塌？', '3', '打赏', '回复'],
  ],
  ['a reward for a recipe', { remindType: 10, rootContent: recipe }, ['打赏了你的食谱', '答谢']],
  [
    'a reward that the user has thanked for',
    { remindType: 10, rootContent: recipe, isThank: 1 },
    ['打赏了你的食谱', '已答谢'],
  ],
  ['a reward for a question', { remindType: 10, rootContent: question }, ['打赏了你的问题', '为什么塌？']],
  ['a like of deleted content', { remindType: 2 }, ['点赞了你的内容']],
  ['a dish made from a deleted recipe', { remindType: 9 }, ['在你的内容下发布了作品']],
  ['an unknown type of notification', { remindType: 99, rootContent: answer }, ['没烤透']],
])('shows %s', (_, changes, texts) => {
  show(changes)
  expect(getTexts(screen.toJSON())).toEqual(['小麦', ...texts])
})

// The second render has an empty `rootLink`, so its tap must add no navigation: one path is
// expected from two taps on cells. The button presses must not open the content either.
test('opens the content on tap if it has a page, and calls the action of each button', () => {
  show({ remindType: 5, rootContent: question })
  fireEvent.press(screen.getByText('为什么塌？', { exact: false }))
  for (const button of ['点赞', '打赏', '回复']) fireEvent.press(screen.getByText(button))
  show({ rootLink: '' })
  fireEvent.press(screen.getByText('评论了你的内容'))
  expect(go.mock.calls).toEqual([['/recipe/8']])
  expect(action.mock.calls).toEqual([
    ['like', 1],
    ['reward', 1],
    ['comment', 1],
  ])
})
