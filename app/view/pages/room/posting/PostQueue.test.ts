import { delay } from '@/core/util/delay'
import { PostQueue } from './PostQueue'

interface TestPost {
  text: string
  hasFailed?: boolean
}

/** Creates a queue with these posts. Each one stays pending until the test calls `answer`. */
function createQueue(...texts: string[]) {
  const sent: string[] = []
  let settle = (_: boolean) => {}
  const send = ({ text }: TestPost) => {
    sent.push(text)
    return new Promise<boolean>((resolve) => {
      settle = resolve
    })
  }
  const queue = new PostQueue<TestPost>(send, jest.fn())
  for (const text of texts) queue.add({ text })
  const answer = async (hasArrived: boolean) => {
    settle(hasArrived)
    await delay(0)
  }
  const held = () => queue.posts.map(({ text, hasFailed }) => (hasFailed ? `${text}!` : text))
  return { queue, sent, answer, held }
}

test('sends posts in order, continues after a failed one, and retries it before later ones', async () => {
  const { queue, sent, answer, held } = createQueue('一', '二', '三', '四')
  expect(sent).toEqual(['一'])
  for (const hasArrived of [true, false]) await answer(hasArrived)
  expect(sent).toEqual(['一', '二', '三'])
  expect(held()).toEqual(['二!', '三', '四'])

  queue.retry([queue.posts[0]])
  for (const hasArrived of [true, true, false]) await answer(hasArrived)
  expect(sent).toEqual(['一', '二', '三', '二', '四'])
  expect(held()).toEqual(['四!'])
  expect(queue.hasPendingPosts).toBe(false)
  queue.retry()
  await answer(true)
  expect(held()).toEqual([])
})

test('removes a deleted post even while it is being sent, and all posts when the queue is cleared', async () => {
  const { queue, sent, answer, held } = createQueue('一', '二', '三')
  const [first] = queue.posts
  for (const _ of ['tap', 'tap']) queue.drop(first)
  await answer(false)
  expect(held()).toEqual(['二', '三'])
  queue.clear()
  await answer(false)
  queue.add({ text: '四' })
  expect(sent).toEqual(['一', '二', '四'])
  expect(held()).toEqual(['四'])
})
